import type { InfiniteData } from '@tanstack/react-query';
import { isRow } from '#/core/api/servedRows';
import type { BookmarkEntry, FeedItem } from '#/features/feed/feedItem';
import type { Comment, Post } from '#/features/feed/post';

/** A page of any list that is cached under the feed's key: each kind has one of these. */
export interface CachedPage {
  items?: FeedItem[];
  posts?: Post[];
  data?: (Post | BookmarkEntry)[];
  comments?: Comment[];
}

export const isPaged = (cache: unknown): cache is InfiniteData<CachedPage> =>
  isRow(cache) && Array.isArray(cache.pages);

/** Fetched again, it would end with other rows than those that the member is reading. */
export const isLongFeed = (cache: unknown) => isPaged(cache) && cache.pages.length > 1;

export const isPost = (value: unknown): value is Post =>
  isRow(value) && typeof value.id === 'string' && Boolean(value.reactions);

// Whatever a change leaves alone stays the same object, so that one changed post draws one card again.

export function mapKept<T>(list: T[], change: (element: T, index: number) => T): T[] {
  const changed = list.map(change);
  return changed.some((element, index) => element !== list[index]) ? changed : list;
}

export const withField = <T, Key extends keyof T>(record: T, key: Key, value: T[Key]): T =>
  record[key] === value ? record : { ...record, [key]: value };

export function mapPages<Cache>(cache: Cache, change: (page: CachedPage, index: number) => CachedPage): Cache {
  if (!isPaged(cache)) return cache;
  const pages = mapKept(cache.pages, change);
  return pages === cache.pages ? cache : { ...cache, pages };
}

export const mapItems = <Cache>(cache: Cache, change: (item: FeedItem) => FeedItem) =>
  mapPages(cache, (page) => (page.items ? withField(page, 'items', mapKept(page.items, change)) : page));
