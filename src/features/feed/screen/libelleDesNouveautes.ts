import type { TFunction } from 'i18next';

const MOST_COUNTED = 99;

/** What waits behind the pill, or null. */
export function libelleDesNouveautes(posts: number, klashs: number, t: TFunction): string | null {
  if (posts > MOST_COUNTED) return t('feed.newPostsCountCapped');
  if (posts === 0) return klashs > 0 ? t('feed.newKlashsCount', { count: klashs }) : null;
  const publications = t('feed.newPostsCount', { count: posts });
  return klashs > 0 ? t('feed.newPostsAndKlashs', { publications, count: klashs }) : publications;
}
