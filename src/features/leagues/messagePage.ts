import { fieldsOf, textOf } from '#/core/api/servedRows';
import type { ServedPage } from '#/core/messages/message';
import { curseurDuPlusAncien } from '#/core/messages/pages';
import type { Message } from '#/features/chat/messages/message';
import { readMessages } from '#/features/chat/messages/readMessage';

/** Where the server names no cursor, the next page begins before the oldest message of this one. */
export function readGroupMessagePage(body: unknown): ServedPage<Message> {
  const page = fieldsOf(body);
  const served = [page.messages, page.data, body].find(Array.isArray) ?? [];
  const messages = readMessages(served);
  const hasMore = page.hasMore === true;
  const nextCursor = textOf(page.nextCursor) ?? (hasMore ? curseurDuPlusAncien(messages) : null);
  return { messages, hasMore, nextCursor, served: served.length };
}
