import { queryOptions, useQuery } from '@tanstack/react-query';
import { QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { useSession } from '#/core/session/SessionContext';
import type { Conversation } from './conversation';
import { getConversations, getOrCreateConversation } from './conversationsApi';

export const conversationsQuery = queryOptions({
  queryKey: queryKeys.conversations.all,
  queryFn: getConversations,
  staleTime: QUERY_STALE_TIMES.conversations,
});

/** The member's chats with one other member. `select` reads a part of them, and redraws with it alone. */
export const useConversations = <T = Conversation[]>({ select }: { select?: (all: Conversation[]) => T } = {}) =>
  useQuery({ ...conversationsQuery, select, enabled: useSession().isAuthenticated });

/** A member as the first chat with them has them. */
export const useParticipant = (memberId: string | undefined) =>
  useConversations({
    select: (all) => all.flatMap(({ participants }) => participants).find(({ id }) => id === memberId),
  }).data;

export const useFriendPresence = (friendId: string | undefined) => useParticipant(friendId)?.isOnline;

export const useGetOrCreateConversation = (friendId: string | undefined, { enabled = true } = {}) =>
  useQuery({
    queryKey: queryKeys.conversations.withFriend(friendId ?? ''),
    queryFn: () => getOrCreateConversation(friendId ?? ''),
    staleTime: QUERY_STALE_TIMES.conversationDetail,
    enabled: useSession().isAuthenticated && Boolean(friendId) && enabled,
  });
