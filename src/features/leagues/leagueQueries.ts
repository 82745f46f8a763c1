import { type QueryClient, type QueryKey, queryOptions, useQuery } from '@tanstack/react-query';
import { invalidateExactly } from '#/core/cache/invalidate';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { useSession } from '#/core/session/SessionContext';
import { getGroupActivity, getGroupBets, getGroupEvents } from './activityApi';
import { getGroupInvitations, getGroupPendingInvitations } from './invitationsApi';
import type { LeaderboardPeriod } from './leaderboard';
import { isOutOfReach } from './leagueRequests';
import { getGroupById, getGroupLeaderboard, getGroupMembers, getMyGroups } from './leaguesApi';

const { groups } = queryKeys;

export const myGroupsQuery = queryOptions({
  queryKey: groups.myGroups,
  queryFn: getMyGroups,
  staleTime: QUERY_STALE_TIMES.groups,
  gcTime: QUERY_GC_TIMES.standard,
});

export const useMyGroups = ({ enabled = true }: { enabled?: boolean } = {}) =>
  useQuery({ ...myGroupsQuery, enabled: useSession().isAuthenticated && enabled });

export const useGroupInvitations = ({ enabled = true }: { enabled?: boolean } = {}) =>
  useQuery({
    queryKey: groups.invitations,
    queryFn: getGroupInvitations,
    staleTime: QUERY_STALE_TIMES.notifications,
    enabled: useSession().isAuthenticated && enabled,
  });

/** Never stands in with the previous league's data: this one would show under another's role and visibility. */
const ofLeague = <Data>(id: string, queryKey: QueryKey, queryFn: () => Promise<Data>, staleTime: number) =>
  queryOptions({ queryKey, queryFn, staleTime, gcTime: QUERY_GC_TIMES.standard, retry: 1, enabled: id !== '' });

export const groupDetailQuery = (id: string) =>
  ofLeague(id, groups.detail(id), () => getGroupById(id), QUERY_STALE_TIMES.groups);

/** Nothing is pushed when a role or a rule changes: the page that shows them reads them whenever it opens. */
interface Reading {
  refetchOnMount?: 'always';
}

export const useGroupDetail = (id: string, reading?: Reading) => useQuery({ ...groupDetailQuery(id), ...reading });

/**
 * For what must be decided on the server's current rules. Not through the query: it would join a load that rests
 * offline, and what waits for it would go on whenever the connection comes back.
 */
export async function relireLigue(client: QueryClient, id: string) {
  const league = await getGroupById(id);
  client.setQueryData(groups.detail(id), league);
  return league;
}

/** The push that would have told that a league has closed may never have come. Only its own record says that it has. */
export function readIfClosed(client: QueryClient, id: string, failure: unknown) {
  if (isOutOfReach(failure)) invalidateExactly(client, groups.detail(id), groups.myGroups);
}

export const useGroupMembers = (id: string, reading?: Reading) =>
  useQuery({
    ...ofLeague(id, groups.members(id), () => getGroupMembers(id), QUERY_STALE_TIMES.groups),
    ...reading,
  });

export const useGroupPendingInvitations = (id: string) =>
  useQuery(ofLeague(id, groups.pendingInvitations(id), () => getGroupPendingInvitations(id), QUERY_STALE_TIMES.groups));

export function useGroupLeaderboard(id: string, period: LeaderboardPeriod = 'all_time') {
  const key = [...groups.leaderboard(id), period];
  return useQuery(ofLeague(id, key, () => getGroupLeaderboard(id, period), QUERY_STALE_TIMES.leaderboard));
}

export const useGroupActivity = (id: string, limit = 20, offset = 0) =>
  useQuery(
    ofLeague(id, groups.activity(id), () => getGroupActivity(id, limit, offset), QUERY_STALE_TIMES.activityFeed),
  );

/** A league has one entry, whatever the limit: all its readers must ask for the same. */
export const useGroupBets = (id: string, limit = 20, offset = 0) =>
  useQuery(ofLeague(id, groups.bets(id), () => getGroupBets(id, limit, offset), QUERY_STALE_TIMES.bets));

export const useGroupEvents = (id: string) =>
  useQuery(ofLeague(id, groups.events(id), () => getGroupEvents(id), QUERY_STALE_TIMES.events));
