import { useTranslation } from 'react-i18next';

const EN_ANGLAIS: Partial<Record<number, 'one' | 'two' | 'few'>> = { 1: 'one', 2: 'two', 3: 'few' };

export function categorieOrdinale(rang: number, langue: string) {
  if (!langue.startsWith('en')) return rang === 1 ? 'one' : undefined;
  const dizaine = Math.floor(rang / 10) % 10;
  return dizaine === 1 ? undefined : EN_ANGLAIS[rang % 10];
}

export type Exposant = (rang: number) => string;

/** What follows the figure of a rank: « er », « e », “nd”. */
export function useExposant(): Exposant {
  const { t, i18n } = useTranslation();
  const langue = i18n.language || 'fr';
  return (rang) => t('refonte.classement.exposant', { context: categorieOrdinale(rang, langue) });
}
