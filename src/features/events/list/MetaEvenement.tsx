import { useTranslation } from 'react-i18next';
import { INSECABLE } from '#/core/format/dates';
import type { Event } from '#/features/events/event';
import { metaEvenementEnMorceaux } from '#/features/events/model/metaLine';
import { useTexteTresGrand } from '#/ui/text/textScale';
import { DelaiMeta } from './DelaiMeta';

export interface MetaProps {
  event: Event;
  maintenant: number;
}

export const POINT = ' · ';

/** What an event is about, how long one can bet, and how much was staked. It stands inside a text. */
export function MetaEvenement({ event, maintenant, fermee = false }: MetaProps & { fermee?: boolean }) {
  const { t } = useTranslation();
  const tresGrand = useTexteTresGrand();
  const { avant, echeance, apres: montant } = metaEvenementEnMorceaux(event, t, maintenant, { fermee });
  // Figure and unit stay together, where there is room for both.
  const apres = tresGrand ? montant : montant.replaceAll(' ', INSECABLE);
  if (!echeance) return [avant, apres].filter(Boolean).join(POINT);
  return (
    <>
      {avant && avant + POINT}
      <DelaiMeta delai={echeance.court} event={event} maintenant={maintenant} />
      {apres && POINT + apres}
    </>
  );
}
