import { useQueryClient } from '@tanstack/react-query';
import type { Row } from '#/core/api/servedRows';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import { useGroupDetail, useMyGroups } from '#/features/leagues/leagueQueries';
import { isOutOfReach } from '#/features/leagues/leagueRequests';

const { bets, detail, events, activityOverview } = queryKeys.groups;

/** The league of a page, whose figures follow the bets and results that are pushed while it is open. */
export function useLiveLeague(groupId: string) {
  const client = useQueryClient();
  const query = useGroupDetail(groupId);
  // Reading the chat and new messages reach the list of leagues, not the league's own record.
  const unreadCount = useMyGroups().data?.find(({ id }) => id === groupId)?.unreadCount;
  const everySort = activityOverview(groupId).slice(0, -1);

  useSocketEvent('group:bet_placed', (bet?: Row) => {
    // The activity that is on screen takes the bet in by itself.
    if (bet?.groupId === groupId) invalidate(client, events(groupId), bets(groupId));
  });
  useSocketEvent('group:event_resolved', (result?: Row) => {
    if (result?.groupId === groupId) invalidate(client, events(groupId), bets(groupId), everySort);
  });

  const isGone = isOutOfReach(query.error);
  const record = isGone ? undefined : query.data;
  return {
    query,
    isGone,
    group: record && unreadCount !== undefined ? { ...record, unreadCount } : record,
    refresh: () => client.invalidateQueries({ queryKey: detail(groupId) }),
  };
}
