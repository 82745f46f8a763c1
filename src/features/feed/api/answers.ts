import { fieldsOf, isRow, numberOf, type Row, textOf } from '#/core/api/servedRows';
import { devLog } from '#/core/devLog';
import { readEvent } from '#/features/events/readEvent';
import type { FeedItem } from '#/features/feed/feedItem';
import type { Comment, Post } from '#/features/feed/post';
import { isKlash } from '#/features/wall/api/wallAnswers';

const messageOf = (failure: unknown) => textOf(fieldsOf(failure).message) || 'Une erreur est survenue';

/** For callers that show a fixed text: the failure's message alone goes on. */
export const plainFailure =
  (request: string) =>
  (failure: unknown): never => {
    devLog(`[API] ${request} error:`, messageOf(failure));
    throw new Error(messageOf(failure), { cause: failure });
  };

/** An answer that can't be read is a failed request. */
export function orFail<T>(read: T | null): T {
  if (read === null) throw new Error('La réponse du serveur est illisible.');
  return read;
}

export const readList = <T>(list: unknown, read: (served: unknown) => T | null): T[] =>
  orFail(Array.isArray(list) ? list.flatMap((served) => read(served) ?? []) : null);

export function readPaging(body: unknown) {
  const { nextCursor, cursor, hasMore } = fieldsOf(body);
  return { cursor: textOf(nextCursor ?? cursor) ?? null, hasMore: hasMore === true };
}

export function readNextCursor(body: unknown) {
  const { cursor, hasMore } = readPaging(body);
  return { nextCursor: cursor, hasMore };
}

/** Nothing can be drawn of a post or a comment that has no id or no author. */
const isWritten = (served: unknown): served is Row =>
  isRow(served) && typeof served.id === 'string' && typeof fieldsOf(served.author).username === 'string';

export function readPost(served: unknown): Post | null {
  if (!isWritten(served) || !isRow(served.reactions)) return null;
  return {
    ...(served as unknown as Post),
    content: textOf(served.content) ?? null,
    event: readEvent(served.event),
    repostCount: numberOf(served.repostCount) ?? 0,
    isReposted: served.isReposted === true,
    ...('originalPost' in served && { originalPost: readQuoted(served.originalPost) }),
  };
}

/** A quote shows no reactions, and may come without. */
const readQuoted = (served: unknown) =>
  readPost({ reactions: { total: 0, emojis: {}, myReaction: null }, ...fieldsOf(served) });

export function readComment(served: unknown): Comment | null {
  if (!isWritten(served) || typeof served.content !== 'string') return null;
  const replies = Array.isArray(served.replies) ? readList(served.replies, readComment) : [];
  return { ...(served as unknown as Comment), replies };
}

const READERS = new Map<unknown, (data: unknown) => unknown>([
  ['post', readPost],
  ['event', readEvent],
  ['wallbet', (klash) => (isKlash(klash) ? klash : null)],
]);

export function readItem(served: unknown): FeedItem | null {
  const item = fieldsOf(served);
  const data = READERS.get(item.type)?.(item.data);
  return data ? ({ ...item, data } as FeedItem) : null;
}
