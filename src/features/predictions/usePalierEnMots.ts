import { useTranslation } from 'react-i18next';
import { useMyTier } from './tierQueries';
import { nomDePalier } from './tierReading';

/** The member's tier as their cards name it; nothing while they have none. */
export function usePalierEnMots() {
  const { t } = useTranslation();
  const palier = useMyTier().data?.currentTier;
  return palier && `${t('predictions.tiers.tierNumber', { n: palier.level })} · ${nomDePalier(palier.name)}`;
}
