import { useQuery } from '@tanstack/react-query';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { useSession } from '#/core/session/SessionContext';
import { getLeaderboard, getMyStats, getUserLeaderboardStats } from './leaderboardApi';

export const LIMITE_CLASSEMENT = 50;

const { leaderboard } = queryKeys;

function useRanking<Answer>(queryKey: readonly unknown[], queryFn: () => Promise<Answer>, enabled: boolean) {
  const { isAuthenticated } = useSession();
  return useQuery({
    queryKey,
    queryFn,
    enabled: isAuthenticated && enabled,
    staleTime: QUERY_STALE_TIMES.leaderboard,
    gcTime: QUERY_GC_TIMES.standard,
    retry: 1,
  });
}

export const useLeaderboard = (
  period = 'weekly',
  sortBy = 'totalWins',
  limit = LIMITE_CLASSEMENT,
  { enabled = true } = {},
) => useRanking(leaderboard.list(period, sortBy, limit), () => getLeaderboard({ period, sortBy, limit }), enabled);

export const useMyStats = ({ enabled = true } = {}) => useRanking(leaderboard.myStats, getMyStats, enabled);

export const useUserStats = (userId = '') =>
  useRanking(leaderboard.userStats(userId), () => getUserLeaderboardStats(userId), userId !== '');
