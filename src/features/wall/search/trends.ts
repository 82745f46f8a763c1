import type { Event } from '#/features/events/event';
import { getEventBetCount } from '#/features/events/eventFigures';
import type { TrendingHashtag } from '#/features/feed/api/feedApi';
import { normaliserTerme } from './highlight';

const TENDANCES_MAX = 10;
const PAR_GENRE = TENDANCES_MAX / 2;

export type Tendance =
  | { genre: 'hashtag'; cle: string; tag: string; publications: number }
  | { genre: 'evenement'; cle: string; evenement: Event; paris: number };

export function hashtagsCorrespondants(tendances: readonly TrendingHashtag[], saisie: string, max: number): string[] {
  const debut = normaliserTerme(saisie.replace(/^#/, ''));
  if (debut === '') return [];
  return tendances
    .map(({ tag }) => tag)
    .filter((tag) => normaliserTerme(tag).startsWith(debut))
    .slice(0, max);
}

/** A hashtag, an event, a hashtag…: the events with most bets first. */
export function fusionnerTendances(hashtags: readonly TrendingHashtag[], evenements: readonly Event[]): Tendance[] {
  const mots = hashtags.map(
    ({ tag, count }): Tendance => ({ genre: 'hashtag', cle: `h-${tag}`, tag, publications: count }),
  );
  const paries = evenements
    .map((evenement) => ({ evenement, paris: getEventBetCount(evenement) }))
    .sort((un, autre) => autre.paris - un.paris)
    .map((compte): Tendance => ({ genre: 'evenement', cle: `e-${compte.evenement.id}`, ...compte }));
  return Array.from({ length: PAR_GENRE }, (_, place) => [mots[place], paries[place]])
    .flat()
    .filter((tendance) => tendance !== undefined);
}
