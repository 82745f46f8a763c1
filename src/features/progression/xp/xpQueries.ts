import { queryOptions, useQuery } from '@tanstack/react-query';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { getLevelRewards, getMyXP, getXPHistory, getXPLeaderboard, getXPScale } from './xpApi';

const { xp } = queryKeys;

const kept = (stale: keyof typeof QUERY_STALE_TIMES, unused: keyof typeof QUERY_GC_TIMES) => ({
  staleTime: QUERY_STALE_TIMES[stale],
  gcTime: QUERY_GC_TIMES[unused],
  retry: 1,
});

export const myXPQuery = queryOptions({ queryKey: xp.me, queryFn: getMyXP, ...kept('xp', 'critical') });

export const useMyXP = () => useQuery(myXPQuery);

export const useXPHistory = (limit = 50, offset = 0, enabled = true) =>
  useQuery({ queryKey: xp.history, queryFn: () => getXPHistory(limit, offset), enabled, ...kept('xp', 'standard') });

export const useLevelRewards = (enabled = true) =>
  useQuery({ queryKey: xp.levelRewards, queryFn: getLevelRewards, enabled, ...kept('achievements', 'critical') });

export const useXPScale = (enabled = true) =>
  useQuery({ queryKey: xp.scale, queryFn: getXPScale, enabled, ...kept('xp', 'standard') });

export const useXPLeaderboard = (limit = 50, enabled = true) =>
  useQuery({
    queryKey: xp.leaderboard,
    queryFn: () => getXPLeaderboard(limit),
    enabled,
    ...kept('leaderboard', 'standard'),
  });
