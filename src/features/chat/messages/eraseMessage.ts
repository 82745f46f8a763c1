import type { QueryClient } from '@tanstack/react-query';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import { readAgainExactly } from '#/core/cache/readAgain';
import { isPreview } from '#/core/messages/conversationRow';
import { patchConversation } from '#/features/chat/conversations/conversationCache';
import type { StarredMessages } from '#/features/chat/conversations/conversationsApi';
import { asDeleted, withEmptyQuote } from './message';
import { directThreads, patchDirectMessage } from './threads';

const { all, hidden, requests, starred } = queryKeys.conversations;

/** The words of a deleted message leave its bubble, its quotes, the list of chats and the starred messages. */
export function eraseMessage(client: QueryClient, conversationId: string, messageId: string) {
  patchDirectMessage(client, conversationId, messageId, asDeleted);
  directThreads.emptyQuotes(client, conversationId, messageId);
  let isNameless = false;
  patchConversation(client, conversationId, ({ lastMessage, pinnedMessageId }) => {
    isNameless ||= lastMessage !== null && isPreview(lastMessage);
    const unpinned = pinnedMessageId === messageId && { pinnedMessageId: null };
    if (lastMessage?.id === messageId) return { ...unpinned, lastMessage: asDeleted(lastMessage) };
    return { ...unpinned, ...(lastMessage?.replyTo?.id === messageId && { lastMessage: withEmptyQuote(lastMessage) }) };
  });
  // Its words may be those of this very message.
  if (isNameless) readAgainExactly(client, all, hidden, requests('REQUESTS'));
  patchQuery<StarredMessages>(client, starred, (lists) => ({
    ...lists,
    dm: lists.dm.filter(({ id }) => id !== messageId),
  }));
}
