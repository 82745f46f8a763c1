import { useInfiniteQuery, useQuery } from '@tanstack/react-query';
import { useSession } from '#/core/session/SessionContext';
import type { ResolvedBetsFilters } from '#/features/betting/betsApi';
import type { Bet } from '#/features/betting/rules/bet';
import { openBetsQuery, resolvedBetsQuery } from './betQueries';

interface UserBetsOptions<T> {
  enabled?: boolean;
  /** Reads a part of the list: the screen is drawn again only when that part changes. */
  select?: (bets: Bet[]) => T;
}

/** The member's open bets. */
export function useUserBets<T = Bet[]>({ enabled = true, select }: UserBetsOptions<T> = {}) {
  return useQuery({
    ...openBetsQuery,
    select,
    enabled: useSession().isAuthenticated && enabled,
    notifyOnChangeProps: ['data', 'error', 'isLoading'],
  });
}

/** Those that have ended, page by page. */
export const useResolvedBets = (filters?: ResolvedBetsFilters) =>
  useInfiniteQuery({ ...resolvedBetsQuery(filters), enabled: useSession().isAuthenticated });
