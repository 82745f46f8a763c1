import type { TFunction } from 'i18next';
import type { Event } from '#/features/events/event';
import { toNum } from '#/features/events/eventOutcomes';

export const parieurs = ({ stats, recentBettors }: Event): number =>
  toNum(stats?.uniqueBettors ?? recentBettors?.length);

/** « Awa et Karim », « Awa, Karim et 4 autres »; null when nobody has a name. */
export function nomsDesParieurs(event: Event, t: TFunction, most = 2): string | null {
  const names = (event.recentBettors ?? []).flatMap(({ username }) => username || []).slice(0, most);
  const [first, second] = names;
  if (!first) return null;
  const count = Math.max(0, parieurs(event) - names.length);
  if (count > 0) return t('refonte.accueil.nomsEtAutres', { noms: names.join(', '), count });
  return second ? t('refonte.accueil.nomsEt', { a: first, b: second }) : first;
}

/** All of the names, the last one after « et ». */
export function listeDeNoms(names: readonly string[], t: TFunction): string {
  const last = names.at(-1) ?? '';
  return names.length < 2 ? last : t('refonte.accueil.nomsEt', { a: names.slice(0, -1).join(', '), b: last });
}
