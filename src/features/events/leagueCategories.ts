import type { TFunction } from 'i18next';
import { libelleDeCle, type ThematicCategory } from './thematicCategories';
import { type EventThematic, normalizeThematic } from './thematics';

interface League {
  allowedThematics?: readonly string[] | null;
  /** Where leagues once kept them, in words of its own. */
  allowedCategories?: readonly string[] | null;
}

const LEGACY_WORDS = new Map<string, EventThematic>([
  ['sport', 'SPORT'],
  ['esport', 'ESPORTS_GAMING'],
  ['crypto', 'CRYPTO'],
  ['entertainment', 'ENTERTAINMENT'],
  ['politics', 'POLITICS'],
  ['custom', 'OTHER'],
]);

const keysAmong = (words: League['allowedThematics'], read: (word: string) => EventThematic | null | undefined) => [
  ...new Set((words ?? []).map(read).filter((key) => key != null)),
];

/** The subjects that a league allows; none stands for all of them. */
export function thematiquesDeLaLigue({ allowedThematics, allowedCategories }: League): EventThematic[] {
  const keys = keysAmong(allowedThematics, normalizeThematic);
  if (keys.length > 0) return keys;
  return keysAmong(allowedCategories, (word) => normalizeThematic(word) ?? LEGACY_WORDS.get(word.toLowerCase()));
}

export const memeEnsemble = (some: readonly string[], others: readonly string[]) =>
  some.length === others.length && some.every((key) => others.includes(key));

export function champsCategoriesAEnvoyer(league: League, chosen: readonly EventThematic[]) {
  if (memeEnsemble(chosen, thematiquesDeLaLigue(league))) return {};
  // The older list would win again as soon as the newer one is empty.
  return { allowedThematics: [...chosen], ...(league.allowedCategories?.length && { allowedCategories: [] }) };
}

export function resumeDesCategories(
  keys: readonly string[],
  served: readonly ThematicCategory[],
  language: string | null | undefined,
  t: TFunction,
): { valeur: string; detail?: string } {
  const labels = keys.map((key) => libelleDeCle(key, served, language));
  if (labels.length === 0) return { valeur: t('groups.categoriesAll') };
  if (labels.length === 1) return { valeur: labels.join() };
  return { valeur: t('groups.categoriesCount', { count: labels.length }), detail: labels.join(', ') };
}
