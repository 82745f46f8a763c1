import type { QueryClient } from '@tanstack/react-query';
import { queryKeys } from '#/core/cache/queryKeys';
import { mergeMessagesById } from '#/core/messages/mergeMessagesById';
import type { MessageBase, MessagePage } from '#/core/messages/message';
import { type MessageSurface, readSurfaceMessages, type SyncDelta } from './syncApi';

const chats = {
  dm: { chatOf: (message: MessageBase) => message.conversationId, keyOf: queryKeys.conversations.messages },
  groups: { chatOf: (message: MessageBase) => message.groupId, keyOf: queryKeys.groups.messages },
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
  const { chatOf, keyOf } = chats[surface];
  for (const [chat, messages] of groupBy(readSurfaceMessages(delta, surface), chatOf)) {
    client.setQueryData<MessagePage>(keyOf(chat), (known) => ({
      ...(known ?? { hasMore: false }),
      messages: mergeMessagesById(known?.messages ?? [], messages),
    }));
  }
}
