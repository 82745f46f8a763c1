import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import type { Event } from '#/features/events/event';
import { echeanceDesParis } from '#/features/events/model/bettingWindow';
import { estEcheanceUrgente } from '#/ui/controls/estEcheanceUrgente';
import { TexteV2 } from '#/ui/text/TexteV2';

interface DelaiMetaProps {
  event: Event;
  /** How it is written. */
  delai: string;
  maintenant: number;
}

/** The deadline inside a meta line. Within the last day it stands out. */
export function DelaiMeta({ event, delai, maintenant }: DelaiMetaProps) {
  const { texteTertiaire, urgence } = useRefonteV2();
  const urgente = estEcheanceUrgente(echeanceDesParis(event) ?? '', maintenant);
  return (
    <TexteV2 couleur={urgente ? urgence : texteTertiaire} typo={urgente ? 'metaGras' : 'meta'}>
      {delai}
    </TexteV2>
  );
}
