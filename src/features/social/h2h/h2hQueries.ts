import { useQuery } from '@tanstack/react-query';
import { fieldsOf } from '#/core/api/servedRows';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { useSession } from '#/core/session/SessionContext';
import { getH2HHistory, getH2HStats } from '#/features/social/challenges/friendsActivityApi';
import { useReadWhenOld } from '#/features/social/useReadWhenOld';
import { type H2HStats, PAGE_HISTORIQUE } from './headToHead';

async function readStats(friendId: string) {
  const answer = await getH2HStats(friendId);
  const { totalDuels, yourWins, theirWins } = fieldsOf(answer);
  if (totalDuels !== 0 && ![totalDuels, yourWins, theirWins].every(Number.isFinite)) {
    throw new Error('The answer is not a head-to-head');
  }
  return answer as H2HStats;
}

function useAgainst(friendId: string) {
  const myId = useSession().user?.id;
  return { enabled: friendId !== '' && friendId !== myId, staleTime: QUERY_STALE_TIMES.h2h, retry: 1 };
}

export function useH2HStats(friendId: string) {
  const query = useQuery({
    ...useAgainst(friendId),
    queryKey: queryKeys.h2h.stats(friendId),
    queryFn: () => readStats(friendId),
    gcTime: QUERY_GC_TIMES.critical,
  });
  useReadWhenOld(query);
  return query;
}

/** One page, as served. */
export function useH2HHistory(friendId: string, page = 1) {
  const query = useQuery({
    ...useAgainst(friendId),
    queryKey: queryKeys.h2h.history(friendId, { page }),
    queryFn: () => getH2HHistory(friendId, page, PAGE_HISTORIQUE),
    gcTime: QUERY_GC_TIMES.standard,
  });
  useReadWhenOld(query);
  return query;
}
