import { useTranslation } from 'react-i18next';
import { formatNombre } from '#/core/format/amounts';
import { INSECABLE } from '#/core/format/dates';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import type { Event } from '#/features/events/event';
import { TexteV2 } from '#/ui/text/TexteV2';
import { nombreDeParis } from './betCount';

/** How many bets, inside a meta line. */
export function Paris({ event }: { event: Event }) {
  const { t } = useTranslation();
  const { texte } = useRefonteV2();
  const count = nombreDeParis(event);
  if (count === 0) return t('refonteV2.accueil.aucunPariMeta');
  const suffixe = INSECABLE + t('search.betsSuffix', { count });
  return (
    <>
      <TexteV2 couleur={texte} typo="metaFort">
        {formatNombre(count)}
      </TexteV2>
      {suffixe}
    </>
  );
}
