import { queryKeys } from '#/core/cache/queryKeys';
import { useConversations, useGetOrCreateConversation } from '#/features/chat/conversations/conversationQueries';
import { useConversationMessages } from '#/features/chat/messages/useConversationMessages';
import { hasFailedToLoad, threadInputs } from '#/features/chat/thread/threadInputs';
import { useTrimChatPagesOnBlur } from '#/features/chat/thread/useTrimChatPagesOnBlur';
import type { DirectChatParams } from './directChatParams';

/** The conversation with a friend and its messages. The server is asked for its id only when nobody knows it. */
export function useDirectThread({ friendId, conversationId: givenId }: DirectChatParams) {
  const listedId = useConversations({
    select: (all) => all.find(({ participants }) => participants.some(({ id }) => id === friendId))?.id,
  }).data;
  const knownId = givenId ?? listedId;
  const opening = useGetOrCreateConversation(knownId ? undefined : friendId);
  const conversationId = knownId ?? opening.data?.id;
  const history = useConversationMessages(conversationId);
  useTrimChatPagesOnBlur(conversationId ? queryKeys.conversations.messagesInfinite(conversationId) : undefined);

  const load = conversationId ? history : opening;
  const hasFailed = hasFailedToLoad(load);

  return {
    conversationId,
    hasFailed,
    retry: () => void load.refetch(),
    inputs: threadInputs(history, hasFailed),
  };
}
