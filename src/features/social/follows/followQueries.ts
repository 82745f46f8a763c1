import { infiniteQueryOptions, useInfiniteQuery, useQuery } from '@tanstack/react-query';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { useSession } from '#/core/session/SessionContext';
import type { FollowListPage } from './follow';
import { getFollowCounts, getFollowers, getFollowing, getFollowStatus } from './followsApi';

const LIFETIMES = { staleTime: 30_000, gcTime: QUERY_GC_TIMES.standard };

const useIsKnown = (userId: string) => useSession().isAuthenticated && userId !== '';

export const useFollowStatus = (userId = '') =>
  useQuery({
    queryKey: queryKeys.follow.status(userId),
    queryFn: () => getFollowStatus(userId),
    enabled: useIsKnown(userId),
    ...LIFETIMES,
  });

export const useFollowCounts = (userId = '') =>
  useQuery({
    queryKey: queryKeys.follow.counts(userId),
    queryFn: () => getFollowCounts(userId),
    enabled: useIsKnown(userId),
    ...LIFETIMES,
  });

const listQuery = (
  queryKey: readonly string[],
  getPage: (userId: string, cursor?: string) => Promise<FollowListPage>,
  userId: string,
) =>
  infiniteQueryOptions({
    queryKey,
    queryFn: ({ pageParam }) => getPage(userId, pageParam),
    initialPageParam: undefined as string | undefined,
    getNextPageParam: ({ cursor }) => cursor ?? undefined,
    staleTime: QUERY_STALE_TIMES.friends,
    gcTime: QUERY_GC_TIMES.standard,
  });

export const useFollowers = (userId = '') =>
  useInfiniteQuery({
    ...listQuery(queryKeys.follow.followers(userId), getFollowers, userId),
    enabled: useIsKnown(userId),
  });

/** Those whom the member follows. */
export const useFollowing = (userId = '') =>
  useInfiniteQuery({
    ...listQuery(queryKeys.follow.following(userId), getFollowing, userId),
    enabled: useIsKnown(userId),
  });
