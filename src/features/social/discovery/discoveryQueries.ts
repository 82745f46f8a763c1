import { type QueryKey, useInfiniteQuery, useQuery } from '@tanstack/react-query';
import { QUERY_GC_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { useSession } from '#/core/session/SessionContext';
import { suivisDuJournal, useJournalDesSuivis } from '#/features/social/follows/followJournal';
import type { DiscoverProfile } from './discoverProfile';
import {
  getDiscoverRecentNetwork,
  getDiscoverSimilar,
  getDiscoverSuggested,
  getDiscoverTopPredictors,
  getDiscoverTrending,
} from './discoveryApi';
import { fetchDiscoverRailPage, prochainOffset, type RailKind } from './railPages';

const { discover } = queryKeys;
const FIVE_MINUTES = 300_000;
const FIRST = 10;

interface Rail {
  key: QueryKey;
  fetch: () => Promise<(DiscoverProfile | null)[]>;
  enabled?: boolean;
  staleTime?: number;
}

const useRail = ({ key, fetch, enabled = true, staleTime = FIVE_MINUTES }: Rail) =>
  useQuery({
    queryKey: key,
    queryFn: async () => (await fetch()).flatMap((one) => one ?? []),
    staleTime,
    gcTime: QUERY_GC_TIMES.standard,
    retry: 1,
    enabled: useSession().isAuthenticated && enabled,
  });

export const useDiscoverTopPredictors = (n = FIRST) =>
  useRail({ key: discover.topPredictors(n), fetch: () => getDiscoverTopPredictors(n), staleTime: 2 * FIVE_MINUTES });

export const useDiscoverSuggested = (n = FIRST, enabled = true) =>
  useRail({ key: discover.suggested(n), fetch: () => getDiscoverSuggested(n), enabled });

/** Members who are like another one. */
export const useDiscoverSimilar = (userId = '', n = FIRST) =>
  useRail({ key: discover.similar(userId, n), fetch: () => getDiscoverSimilar(userId, n), enabled: userId !== '' });

export const useDiscoverRecentNetwork = (n = FIRST) =>
  useRail({ key: discover.recentNetwork(n), fetch: () => getDiscoverRecentNetwork(n) });

export const useDiscoverTrending = (n = FIRST) =>
  useRail({ key: discover.trending(n), fetch: () => getDiscoverTrending(n) });

/** A rail that goes on as it is scrolled. Show it through `profilsDesPages`. */
export function useDiscoverRailPages(kind: RailKind, n = FIRST) {
  const followed = suivisDuJournal(useJournalDesSuivis());
  return useInfiniteQuery({
    queryKey: discover.railPages(kind, n),
    queryFn: ({ pageParam }) => fetchDiscoverRailPage(kind, n, pageParam),
    initialPageParam: 0,
    getNextPageParam: (_last, pages) => prochainOffset(pages, n, followed),
    staleTime: FIVE_MINUTES,
    gcTime: QUERY_GC_TIMES.standard,
    retry: 1,
    enabled: useSession().isAuthenticated,
  });
}
