import { fieldsOf, textOf } from '#/core/api/servedRows';
import { instantDe } from '#/core/format/dates';
import type { ServedPage } from '#/core/messages/message';
import type { Message } from '#/features/chat/messages/message';
import { readMessages } from '#/features/chat/messages/readMessage';

/** Where the server names no cursor, the next page begins before the oldest message of this one. */
export function readGroupMessagePage(body: unknown): ServedPage<Message> {
  const page = fieldsOf(body);
  const served = [page.messages, page.data, body].find(Array.isArray) ?? [];
  const messages = readMessages(served);
  const hasMore = page.hasMore === true;
  const times = messages.flatMap(({ createdAt }) => instantDe(createdAt) ?? []);
  const oldest = hasMore && times.length > 0 ? new Date(Math.min(...times)).toISOString() : null;
  return { messages, hasMore, nextCursor: textOf(page.nextCursor) ?? oldest, served: served.length };
}
