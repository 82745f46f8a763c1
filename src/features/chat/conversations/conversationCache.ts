import type { QueryClient } from '@tanstack/react-query';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import type { Message } from '#/features/chat/messages/message';
import type { Conversation } from './conversation';

/** Changes fields of one row of the list, if it is there. */
export const patchConversation = (
  client: QueryClient,
  conversationId: string | undefined,
  change: (conversation: Conversation) => Partial<Conversation>,
) =>
  patchQuery<Conversation[]>(client, queryKeys.conversations.all, (all) =>
    all.map((one) => (one.id === conversationId ? { ...one, ...change(one) } : one)),
  );

/** Makes it the last message of its chat, unless a later one came first. */
export const patchConversationRow = (client: QueryClient, message: Message) =>
  patchConversation(client, message.conversationId, ({ lastMessage }) =>
    Date.parse(lastMessage?.createdAt ?? '') > Date.parse(message.createdAt)
      ? {}
      : { lastMessage: message, updatedAt: message.createdAt },
  );
