import type { InfiniteData } from '@tanstack/react-query';
import { mapPages } from '#/features/feed/cache/cachedPages';
import type { BookmarkEntry, BookmarkPage } from '#/features/feed/feedItem';
import { type FeedTarget, targetOfPost } from '#/features/feed/post';

export type SavedPages = InfiniteData<BookmarkPage> | undefined;

interface Position {
  page: number;
  index: number;
}

export function targetOfEntry({ event, post }: BookmarkEntry): FeedTarget | undefined {
  if (event?.id) return { eventId: event.id };
  return post && targetOfPost(post);
}

export const sansEnregistrement = (cache: SavedPages, entryId: string) =>
  mapPages(cache, (page) => ({ ...page, data: page.data?.filter(({ id }) => id !== entryId) }));

export function positionEnregistrement(cache: SavedPages, entryId: string): Position | undefined {
  for (const [page, { data }] of (cache?.pages ?? []).entries()) {
    const index = data.findIndex(({ id }) => id === entryId);
    if (index >= 0) return { page, index };
  }
}

/** Back at its place, or first of all when its page is gone. */
export function remettreEnregistrement(cache: SavedPages, entry: BookmarkEntry, position?: Position) {
  if (positionEnregistrement(cache, entry.id)) return cache;
  const { page: wanted, index } = position && cache?.pages[position.page] ? position : { page: 0, index: 0 };
  return mapPages(cache, (page, at) => {
    const { data = [] } = page;
    return at === wanted ? { ...page, data: [...data.slice(0, index), entry, ...data.slice(index)] } : page;
  });
}
