import { useTranslation } from 'react-i18next';
import { categorieOrdinale } from '#/core/format/places';

export type Exposant = (rang: number) => string;

/** What follows the figure of a rank: « er », « e », “nd”. */
export function useExposant(): Exposant {
  const { t, i18n } = useTranslation();
  const langue = i18n.language || 'fr';
  return (rang) => t('refonte.classement.exposant', { context: categorieOrdinale(rang, langue) });
}
