import { queryOptions, useQuery } from '@tanstack/react-query';
import { QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { useSession } from '#/core/session/SessionContext';
import type { Conversation } from './conversation';
import { getConversations } from './conversationsApi';

export const conversationsQuery = queryOptions({
  queryKey: queryKeys.conversations.all,
  queryFn: getConversations,
  staleTime: QUERY_STALE_TIMES.conversations,
});

/** The member's chats with one other member. `select` reads a part of them, and redraws with it alone. */
export const useConversations = <T = Conversation[]>({ select }: { select?: (all: Conversation[]) => T } = {}) =>
  useQuery({ ...conversationsQuery, select, enabled: useSession().isAuthenticated });
