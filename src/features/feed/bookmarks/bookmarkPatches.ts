import type { QueryClient } from '@tanstack/react-query';
import { patchQueries, patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import { mapItems, mapKept } from '#/features/feed/cache/cachedPages';
import { appliquerAuxPublications } from '#/features/feed/cache/postPatches';
import type { FeedEvent, FeedTarget, Post } from '#/features/feed/post';

const flipped = <T extends { isBookmarked?: boolean }>(record: T): T => ({
  ...record,
  isBookmarked: !record.isBookmarked,
});

/** A cached feed, list of saved things or post, with the bookmark turned over. Anything else comes back as it is. */
export function toggleBookmarkInFeeds<Cache>(cache: Cache, { postId, eventId }: FeedTarget): Cache {
  const isTarget = (post: Post) =>
    postId ? post.id === postId : post.type === 'HOT_EVENT' && post.event?.id === eventId;
  return mapItems(
    appliquerAuxPublications(cache, (post) => (isTarget(post) ? flipped(post) : post)),
    (item) =>
      item.type === 'event' && eventId && item.data?.id === eventId ? { ...item, data: flipped(item.data) } : item,
  );
}

/** A cached list of events, bare or in a record. */
function inEventList(cached: unknown, eventId: string): unknown {
  const inList = (list: FeedEvent[]) => mapKept(list, (event) => (event.id === eventId ? flipped(event) : event));
  if (Array.isArray(cached)) return inList(cached);
  const list = (cached as { data?: unknown } | null | undefined)?.data;
  if (!Array.isArray(list)) return cached;
  const data = inList(list);
  return data === list ? cached : { ...(cached as object), data };
}

export function toggleBookmarkInEventCaches(client: QueryClient, eventId: string) {
  patchQuery<FeedEvent>(client, queryKeys.events.detail(eventId), flipped);
  patchQueries(client, queryKeys.events.list, (cached) => inEventList(cached, eventId));
}
