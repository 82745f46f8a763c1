import type { TFunction } from 'i18next';
import { i18n } from '#/i18n/i18n';
import { formatNombre } from './amounts';

const EN_ANGLAIS: Partial<Record<number, 'one' | 'two' | 'few'>> = { 1: 'one', 2: 'two', 3: 'few' };

export function categorieOrdinale(rang: number, langue: string) {
  if (!langue.startsWith('en')) return rang === 1 ? 'one' : undefined;
  const dizaine = Math.floor(rang / 10) % 10;
  return dizaine === 1 ? undefined : EN_ANGLAIS[rang % 10];
}

/** A place in a ranking: « 1er », « 12e », “2nd”. */
export const formatPlace = (rang: number, t: TFunction) =>
  formatNombre(rang) + t('refonte.classement.exposant', { context: categorieOrdinale(rang, i18n.language || 'fr') });
