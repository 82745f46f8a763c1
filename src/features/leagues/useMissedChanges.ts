import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent } from 'react';
import { queryKeys } from '#/core/cache/queryKeys';
import { readOldAgain } from '#/core/cache/readAgain';
import { useSocketState } from '#/core/socket/SocketProvider';

const { activityOverview, bets, detail, events, members } = queryKeys.groups;
const SORTS = ['recent', 'mostStaked', 'closingSoon'] as const;

/** Nothing is pushed while the app is away: a page that is open reads its league again once the connection is back. */
export function useMissedChanges(groupId: string) {
  const client = useQueryClient();
  const { isConnected } = useSocketState();
  const read = useEffectEvent(() => {
    const sorts = SORTS.map((sort) => activityOverview(groupId, sort));
    readOldAgain(client, detail(groupId), members(groupId), events(groupId), bets(groupId), ...sorts);
  });
  useEffect(() => {
    if (isConnected) read();
  }, [isConnected]);
}
