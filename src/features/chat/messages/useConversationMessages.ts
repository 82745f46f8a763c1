import { keepPreviousData, type QueryKey, useInfiniteQuery, useQuery } from '@tanstack/react-query';
import { useMemo } from 'react';
import { QUERY_GC_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import type { MessagePage } from '#/core/messages/message';
import { useSession } from '#/core/session/SessionContext';
import { historyQuery, mergeThread } from './history';
import type { Message } from './message';

export function useConversationMessagesInfinite(conversationId: string | undefined) {
  const { isAuthenticated } = useSession();
  return useInfiniteQuery({
    ...historyQuery(conversationId ?? ''),
    enabled: isAuthenticated && Boolean(conversationId),
    placeholderData: keepPreviousData,
  });
}

const useLiveList = (queryKey: QueryKey) =>
  useQuery<MessagePage<Message>>({
    queryKey,
    // It is only ever written to.
    enabled: false,
    queryFn: () => ({ messages: [], hasMore: false }),
    gcTime: QUERY_GC_TIMES.critical,
    // Comparing by position would make new objects of all the messages that follow a removed copy.
    structuralSharing: false,
    notifyOnChangeProps: ['data'],
  }).data?.messages;

/** The history and the live list as one. No data while nothing is known. */
export function useMergedThread(history: ReturnType<typeof useConversationMessagesInfinite>, liveKey: QueryKey) {
  const live = useLiveList(liveKey);
  const pages = history.data?.pages;
  const messages = useMemo(() => mergeThread(pages, live), [pages, live]);
  const nextCursor = pages?.at(-1)?.nextCursor ?? null;
  const data = messages.length > 0 || live ? { messages, hasMore: history.hasNextPage, nextCursor } : undefined;
  return { ...history, data };
}

export const useConversationMessages = (conversationId: string | undefined) =>
  useMergedThread(
    useConversationMessagesInfinite(conversationId),
    queryKeys.conversations.messages(conversationId ?? ''),
  );
