import type { TFunction } from 'i18next';
import { useTranslation } from 'react-i18next';
import { formatZuv } from '#/core/format/amounts';
import type { Event } from '#/features/events/event';
import { volume } from '#/features/events/model/featured';
import { metaEvenementEnMorceaux } from '#/features/events/model/metaLine';
import { DelaiMeta } from './DelaiMeta';
import { type MetaProps, POINT } from './MetaEvenement';

export function phraseDuVolume(event: Event, t: TFunction): string {
  const staked = volume(event);
  return staked > 0
    ? t('refonteV2.accueil.zuvMises', { montant: formatZuv(staked, { unite: false }) })
    : t('refonteV2.accueil.personneNaMise');
}

/** The same line in a list of one category, which needs no mention. */
export function MetaCategorie({ event, maintenant }: MetaProps) {
  const { t } = useTranslation();
  const { echeance } = metaEvenementEnMorceaux(event, t, maintenant);
  return (
    <>
      {phraseDuVolume(event, t)}
      {echeance ? POINT : null}
      {echeance ? <DelaiMeta delai={echeance.court} event={event} maintenant={maintenant} /> : null}
    </>
  );
}
