import { useQuery } from '@tanstack/react-query';
import { useCallback } from 'react';
import { QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { useSession } from '#/core/session/SessionContext';
import { getStarredMessages, type StarredMessages } from '#/features/chat/conversations/conversationsApi';
import { starsOfConversation, starsOfLeague } from './starredView';

export const useMessagesEtoiles = <T>(select: (all: StarredMessages) => T, enabled = true) =>
  useQuery({
    queryKey: queryKeys.conversations.starred,
    queryFn: getStarredMessages,
    staleTime: QUERY_STALE_TIMES.conversationMessages,
    enabled: useSession().isAuthenticated && enabled,
    select,
  });

export function useEtoilesDeConversation(conversationId: string | undefined) {
  const select = useCallback((all: StarredMessages) => starsOfConversation(all, conversationId), [conversationId]);
  return useMessagesEtoiles(select, Boolean(conversationId));
}

export function useEtoilesDeLigue(groupId: string | undefined) {
  const select = useCallback((all: StarredMessages) => starsOfLeague(all, groupId), [groupId]);
  return useMessagesEtoiles(select, Boolean(groupId));
}
