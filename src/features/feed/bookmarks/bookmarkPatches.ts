/** What is saved: a post, or an event. */
export type BookmarkTarget = { postId: string; eventId?: undefined } | { eventId: string; postId?: undefined };

interface Savable {
  id?: unknown;
  isBookmarked?: boolean;
}
interface Post extends Savable {
  type?: string;
  event?: { id?: string } | null;
}
interface Item {
  type?: string;
  data?: Savable | null;
}
interface FeedPage {
  items?: readonly Item[];
  data?: readonly (Post & { post?: Post | null })[];
}

const flipped = <T extends Savable>(record: T): T => ({ ...record, isBookmarked: !record.isBookmarked });

function withPost<T extends Post>(post: T, { postId, eventId }: BookmarkTarget): T {
  const isTarget = postId ? post.id === postId : post.type === 'HOT_EVENT' && post.event?.id === eventId;
  return isTarget ? flipped(post) : post;
}

function withItem(item: Item, target: BookmarkTarget): Item {
  const { type, data } = item;
  if (!data) return item;
  if (type === 'post') return { ...item, data: withPost(data, target) };
  return type === 'event' && target.eventId && data.id === target.eventId ? { ...item, data: flipped(data) } : item;
}

function withPage(page: FeedPage, target: BookmarkTarget): FeedPage {
  if (page.items) return { ...page, items: page.items.map((item) => withItem(item, target)) };
  if (!page.data) return page;
  const data = page.data.map((entry) =>
    entry.post ? { ...entry, post: withPost(entry.post, target) } : withPost(entry, target),
  );
  return { ...page, data };
}

/** A cached feed, list of saved things or post, with the bookmark turned over. Anything else comes back as it is. */
export function toggleBookmarkInFeeds(cached: unknown, target: BookmarkTarget): unknown {
  if (typeof cached !== 'object' || !cached) return cached;
  if ('pages' in cached) {
    return Array.isArray(cached.pages)
      ? { ...cached, pages: cached.pages.map((page: FeedPage) => withPage(page, target)) }
      : cached;
  }
  return 'id' in cached && typeof cached.id === 'string' ? withPost(cached, target) : cached;
}

const inList = (list: readonly Savable[], eventId: string) =>
  list.some(({ id }) => id === eventId) ? list.map((event) => (event.id === eventId ? flipped(event) : event)) : list;

/** A cached list of events, bare or in a record. */
export function toggleBookmarkInEventList(cached: unknown, eventId: string): unknown {
  if (Array.isArray(cached)) return inList(cached, eventId);
  const list = (cached as { data?: unknown } | null | undefined)?.data;
  if (!Array.isArray(list)) return cached;
  const data = inList(list, eventId);
  return data === list ? cached : { ...(cached as object), data };
}

export const withBookmark = flipped;
