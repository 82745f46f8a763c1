import type { TFunction } from 'i18next';
import { useTranslation } from 'react-i18next';
import { formatZuv } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import type { Event } from '#/features/events/event';
import { volume } from '#/features/events/model/featured';
import { metaEvenementEnMorceaux } from '#/features/events/model/metaLine';
import { LigneMeta } from '#/ui/text/LigneMeta';
import type { MetaProps } from './MetaEvenement';
import { morceauDuDelai } from './morceauDuDelai';

export function phraseDuVolume(event: Event, t: TFunction): string {
  const staked = volume(event);
  return staked > 0
    ? t('refonteV2.accueil.zuvMises', { montant: formatZuv(staked, { unite: false }) })
    : t('refonteV2.accueil.personneNaMise');
}

/** The same line in a list of one category, which needs no mention. */
export function MetaCategorie({ event, maintenant }: MetaProps) {
  const { t } = useTranslation();
  const { urgence } = useRefonteV2();
  const { echeance } = metaEvenementEnMorceaux(event, t, maintenant);
  const delai = echeance && morceauDuDelai(event, echeance.court, maintenant, urgence);
  return <LigneMeta morceaux={[phraseDuVolume(event, t), delai]} />;
}
