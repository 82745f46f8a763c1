import { infiniteQueryOptions, queryOptions, useMutation, useQuery } from '@tanstack/react-query';
import { invalidate } from '#/core/cache/invalidate';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { getMessagesNextPageParam } from '#/core/messages/pages';
import { useSession } from '#/core/session/SessionContext';
import { getGroupInvitations, getGroupMessages, getMyGroups, leaveGroup } from './leaguesApi';

export const myGroupsQuery = queryOptions({
  queryKey: queryKeys.groups.myGroups,
  queryFn: getMyGroups,
  staleTime: QUERY_STALE_TIMES.groups,
  gcTime: QUERY_GC_TIMES.standard,
});

export const useMyGroups = ({ enabled = true }: { enabled?: boolean } = {}) =>
  useQuery({ ...myGroupsQuery, enabled: useSession().isAuthenticated && enabled });

export const useGroupInvitations = ({ enabled = true }: { enabled?: boolean } = {}) =>
  useQuery({
    queryKey: queryKeys.groups.invitations,
    queryFn: getGroupInvitations,
    staleTime: QUERY_STALE_TIMES.notifications,
    enabled: useSession().isAuthenticated && enabled,
  });

export const groupHistoryQuery = (groupId: string) =>
  infiniteQueryOptions({
    queryKey: queryKeys.groups.messagesInfinite(groupId),
    queryFn: ({ pageParam }) => getGroupMessages(groupId, undefined, pageParam),
    initialPageParam: undefined as string | undefined,
    getNextPageParam: getMessagesNextPageParam,
    staleTime: QUERY_STALE_TIMES.conversationMessages,
  });

export const useLeaveGroup = () =>
  useMutation({
    mutationFn: leaveGroup,
    onSuccess: (_answer, _id, _before, { client }) => invalidate(client, queryKeys.groups.myGroups),
  });
