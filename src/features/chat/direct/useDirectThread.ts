import { queryKeys } from '#/core/cache/queryKeys';
import { useConversations, useGetOrCreateConversation } from '#/features/chat/conversations/conversationQueries';
import type { Message } from '#/features/chat/messages/message';
import { useConversationMessages } from '#/features/chat/messages/useConversationMessages';
import { useTrimChatPagesOnBlur } from '#/features/chat/thread/useTrimChatPagesOnBlur';
import type { DirectChatParams } from './directChatParams';

const NONE: Message[] = [];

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
  // Without a connection a failed request waits to be tried again, for as long as that lasts.
  const hasFailed = !load.isFetching && (load.isLoadingError || (load.isPending && load.isPaused));
  const messages = history.data?.messages ?? NONE;
  return {
    conversationId,
    opened: opening.data,
    hasFailed,
    retry: () => void load.refetch(),
    inputs: {
      messages,
      isLoading: (history.isPending && !hasFailed) || (history.isRefetching && messages.length > 0),
      isLoadingOlder: history.isFetchingNextPage,
      // Messages that were pushed may show while the first page couldn't be loaded.
      hasMoreOlder: history.hasNextPage || (hasFailed && messages.length > 0),
      onLoadOlder: async () => !(await history.fetchNextPage({ cancelRefetch: false })).isError,
    },
  };
}
