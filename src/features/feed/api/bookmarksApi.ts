import { apiClient } from '#/core/api/apiClient';
import { fieldsOf } from '#/core/api/servedRows';
import { SILENTLY } from '#/core/api/silently';
import { readEvent } from '#/features/events/readEvent';
import type { BookmarkEntry, BookmarkPage } from '#/features/feed/feedItem';
import type { FeedTarget } from '#/features/feed/post';
import { plainFailure, readList, readPaging, readPost } from './answers';

export const toggleBookmark = (target: FeedTarget) =>
  apiClient
    // Its failure has a text of its own.
    .post('/feed/bookmark', target, SILENTLY)
    .then(({ data }) => ({ bookmarked: fieldsOf(data).bookmarked === true }), plainFailure('toggleBookmark'));

function readEntry(served: unknown): BookmarkEntry | null {
  const { id, ...entry } = fieldsOf(served);
  const post = readPost(entry.post);
  if (typeof id !== 'string') return null;
  return { ...entry, id, event: readEvent(entry.event), post: post ? { ...post, isBookmarked: true } : undefined };
}

export const getBookmarks = (cursor?: string, limit = 20) =>
  apiClient
    .get('/feed/bookmarks', { params: { cursor, limit } })
    .then(
      ({ data }): BookmarkPage => ({
        data: readList(data, fieldsOf(data).bookmarks ? 'bookmarks' : 'data', readEntry),
        ...readPaging(data),
      }),
    )
    .catch(plainFailure('getBookmarks'));
