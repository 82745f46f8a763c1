import { useTranslation } from 'react-i18next';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import type { Event } from '#/features/events/event';
import { metaEvenementEnMorceaux } from '#/features/events/model/metaLine';
import { LigneMeta } from '#/ui/text/LigneMeta';
import { morceauDuDelai } from './morceauDuDelai';

export interface MetaProps {
  event: Event;
  maintenant: number;
}

/** What an event is about, how long one can bet, and how much was staked. */
export function MetaEvenement({ event, maintenant, fermee = false }: MetaProps & { fermee?: boolean }) {
  const { t } = useTranslation();
  const { urgence } = useRefonteV2();
  const { avant, echeance, apres } = metaEvenementEnMorceaux(event, t, maintenant, { fermee });
  return (
    <LigneMeta morceaux={[avant, echeance && morceauDuDelai(event, echeance.court, maintenant, urgence), apres]} />
  );
}
