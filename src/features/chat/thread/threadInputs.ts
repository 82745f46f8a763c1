import type { UseQueryResult } from '@tanstack/react-query';
import type { Message } from '#/features/chat/messages/message';
import type { DMInput } from '#/features/chat/messages/sendDM';
import type { useMergedThread } from '#/features/chat/messages/useConversationMessages';

const NONE: Message[] = [];

/** Without a connection a failed request waits to be tried again, for as long as that lasts. */
export const hasFailedToLoad = (
  load: Pick<UseQueryResult, 'isFetching' | 'isLoadingError' | 'isPending' | 'isPaused'>,
) => !load.isFetching && (load.isLoadingError || (load.isPending && load.isPaused));

/** What `ChatView` takes of a chat's history. */
export function threadInputs(history: ReturnType<typeof useMergedThread>, hasFailed: boolean) {
  const messages = history.data?.messages ?? NONE;
  return {
    messages,
    isLoading: (history.isPending && !hasFailed) || (history.isRefetching && messages.length > 0),
    isLoadingOlder: history.isFetchingNextPage,
    // Messages that were pushed may show while the first page couldn't be loaded.
    hasMoreOlder: history.hasNextPage || (hasFailed && messages.length > 0),
    onLoadOlder: async () => !(await history.fetchNextPage({ cancelRefetch: false })).isError,
    onLoadNewest: async () => !(await history.refetch({ cancelRefetch: false })).isError,
  };
}

export const sendingInputs = (send: (input: DMInput) => void) => ({
  onSendText: (content: string, replyToId?: string) => send({ content, replyToId }),
  onSendSonicSticker: (sonicStickerId: string, replyToId?: string) =>
    send({ type: 'SONIC_STICKER', content: '', sonicStickerId, replyToId }),
});
