import { useInfiniteQuery, useQueryClient } from '@tanstack/react-query';
import type { Row } from '#/core/api/servedRows';
import { QUERY_GC_TIMES } from '#/core/cache/lifetimes';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import type { GroupActivityPage } from '#/features/leagues/activity';
import type { ActivitySort } from '#/features/leagues/activityApi';
import {
  type ActivityPageParam,
  type ActivityPages,
  flattenActivity,
  loadActivityPage,
  pageSuivanteActivite,
} from './activityPages';
import { withPlacedBet, withResolvedBet } from './liveActivity';

const STALE_AFTER = 30_000;

export function useGroupActivityOverview(groupId: string, sort: ActivitySort = 'recent') {
  const client = useQueryClient();
  const queryKey = queryKeys.groups.activityOverview(groupId, sort);
  const query = useInfiniteQuery<
    GroupActivityPage,
    Error,
    ActivityPages,
    typeof queryKey,
    ActivityPageParam | undefined
  >({
    queryKey,
    queryFn: ({ pageParam }) => loadActivityPage(groupId, sort, pageParam),
    initialPageParam: undefined,
    getNextPageParam: (page, _pages, asked) => pageSuivanteActivite(page, asked),
    // Of another sort only: another league's rows would show under this one's visibility.
    placeholderData: (previous, itsQuery) => (itsQuery?.queryKey[1] === groupId ? previous : undefined),
    enabled: groupId !== '',
    staleTime: STALE_AFTER,
    gcTime: QUERY_GC_TIMES.standard,
  });

  const patchWith = (change: (data: ActivityPages, pushed: Row) => ActivityPages) => (pushed?: Row) => {
    if (pushed?.groupId === groupId) patchQuery<ActivityPages>(client, queryKey, (data) => change(data, pushed));
  };
  useSocketEvent('group:bet_placed', patchWith(withPlacedBet));
  useSocketEvent('group:bet_resolved', patchWith(withResolvedBet));

  const lists = flattenActivity(query.data);
  return { ...query, ...lists };
}
