import { useTranslation } from 'react-i18next';
import { INSECABLE } from '#/core/format/dates';
import type { Event } from '#/features/events/event';
import { metaEvenementEnMorceaux } from '#/features/events/model/metaLine';
import { DelaiMeta } from './DelaiMeta';

export interface MetaProps {
  event: Event;
  maintenant: number;
}

export const POINT = ' · ';

/** What an event is about, how long one can bet, and how much was staked. It stands inside a text. */
export function MetaEvenement({ event, maintenant, fermee = false }: MetaProps & { fermee?: boolean }) {
  const { t } = useTranslation();
  const { avant, echeance, apres: montant } = metaEvenementEnMorceaux(event, t, maintenant, { fermee });
  const apres = montant.replaceAll(' ', INSECABLE);
  if (!echeance) return [avant, apres].filter(Boolean).join(POINT);
  return (
    <>
      {avant && avant + POINT}
      <DelaiMeta echeance={echeance} event={event} maintenant={maintenant} />
      {apres && POINT + apres}
    </>
  );
}
