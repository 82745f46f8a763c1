import type { QueryClient } from '@tanstack/react-query';
import { queryKeys } from '#/core/cache/queryKeys';
import { readAgainExactly } from '#/core/cache/readAgain';
import { mergeMessagesById } from '#/core/messages/mergeMessagesById';
import type { MessageBase, MessagePage } from '#/core/messages/message';
import { type MessageSurface, readSurfaceMessages, type SyncDelta } from './syncApi';

const { conversations, groups } = queryKeys;

const chats = {
  dm: {
    chatOf: (message: MessageBase) => message.conversationId,
    keyOf: conversations.messages,
    lists: [conversations.all, conversations.unreadCount],
  },
  groups: { chatOf: (message: MessageBase) => message.groupId, keyOf: groups.messages, lists: [groups.myGroups] },
};

function groupBy<T>(list: readonly T[], keyOf: (item: T) => string | undefined) {
  const found = new Map<string, T[]>();
  for (const item of list) {
    const key = keyOf(item);
    if (key) found.set(key, [...(found.get(key) ?? []), item]);
  }
  return found;
}

/** Adds the missed messages to their chats, opened before or not. */
export function mergeMessages(client: QueryClient, delta: SyncDelta, surface: MessageSurface) {
  const { chatOf, keyOf, lists } = chats[surface];
  const missed = groupBy(readSurfaceMessages(delta, surface), chatOf);
  // However fresh they are: they may have been read just before the last of these messages came.
  if (missed.size > 0) readAgainExactly(client, ...lists);
  for (const [chat, messages] of missed) {
    client.setQueryData<MessagePage>(keyOf(chat), (known) => ({
      ...(known ?? { hasMore: false }),
      messages: mergeMessagesById(known?.messages ?? [], messages),
    }));
  }
}
