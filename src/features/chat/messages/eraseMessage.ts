import type { QueryClient } from '@tanstack/react-query';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import { patchConversation } from '#/features/chat/conversations/conversationCache';
import type { StarredMessages } from '#/features/chat/conversations/conversationsApi';
import { asDeleted, type Message } from './message';
import { patchDirectMessage, patchDirectMessagesWhere } from './threads';

const withoutQuote = (answer: Message) => ({
  ...answer,
  replyTo: answer.replyTo && { ...answer.replyTo, content: null },
});

/** The words of a deleted message leave its bubble, its quotes, the list of chats and the starred messages. */
export function eraseMessage(client: QueryClient, conversationId: string, messageId: string) {
  patchDirectMessage(client, conversationId, messageId, asDeleted);
  patchDirectMessagesWhere(client, conversationId, ({ replyTo }) => replyTo?.id === messageId, withoutQuote);
  patchConversation(client, conversationId, ({ lastMessage, pinnedMessageId }) => {
    const unpinned = pinnedMessageId === messageId && { pinnedMessageId: null };
    if (lastMessage?.id === messageId) return { ...unpinned, lastMessage: asDeleted(lastMessage) };
    return { ...unpinned, ...(lastMessage?.replyTo?.id === messageId && { lastMessage: withoutQuote(lastMessage) }) };
  });
  patchQuery<StarredMessages>(client, queryKeys.conversations.starred, (lists) => ({
    ...lists,
    dm: lists.dm.filter(({ id }) => id !== messageId),
  }));
}
