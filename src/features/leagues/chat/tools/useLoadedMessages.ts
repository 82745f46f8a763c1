import { useGroupMessages } from '#/features/leagues/chat/useGroupMessages';

/** The chat's own pages. With some of them cached a tool works on those, and shows no failure. */
export function useLoadedMessages(groupId: string) {
  const { data, isError, isPaused, isLoading, hasNextPage, isFetchingNextPage, refetch, fetchNextPage } =
    useGroupMessages(groupId);
  const isEmpty = !data?.messages.length;
  return {
    messages: data?.messages,
    isLoading: isLoading && isEmpty,
    hasFailed: (isError || isPaused) && isEmpty,
    retry: () => void refetch(),
    hasOlder: hasNextPage,
    older: { enCours: isFetchingNextPage, charger: () => fetchNextPage({ cancelRefetch: false }) },
  };
}
