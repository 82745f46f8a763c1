import { queryOptions, useQuery } from '@tanstack/react-query';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { useSocketState } from '#/core/socket/SocketProvider';
import { getDailyRewardStatus, getMissions } from './missionsApi';

const POLL_CONNECTED_MS = 180_000;
const POLL_ALONE_MS = 60_000;

const lifetimes = { staleTime: QUERY_STALE_TIMES.missions, gcTime: QUERY_GC_TIMES.critical, retry: 1 };

export const missionsQuery = queryOptions({
  queryKey: queryKeys.missions.list,
  queryFn: getMissions,
  ...lifetimes,
  meta: { asksItself: true },
});

export function useMissions() {
  const { isConnected } = useSocketState();
  return useQuery({ ...missionsQuery, refetchInterval: isConnected ? POLL_CONNECTED_MS : POLL_ALONE_MS });
}

export const useDailyRewardStatus = () =>
  useQuery({ queryKey: queryKeys.missions.serie, queryFn: getDailyRewardStatus, ...lifetimes });
