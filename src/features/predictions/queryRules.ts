import { getErrorStatus } from '#/core/api/apiErrors';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';

export interface Gate {
  enabled?: boolean;
}

export const OWN_LIFETIMES = { staleTime: QUERY_STALE_TIMES.predictions, gcTime: QUERY_GC_TIMES.standard, retry: 1 };
export const RANKING_LIFETIMES = { ...OWN_LIFETIMES, staleTime: QUERY_STALE_TIMES.leaderboard };

/** Whoever has predicted nothing has no record yet. */
export const nullOn404 = <T>(request: Promise<T>) =>
  request.catch((failure: unknown) => {
    if (getErrorStatus(failure) === 404) return null;
    throw failure;
  });

/** The offset counts whole pages, however many rows the earlier ones held. */
export const byWholePages = (size: number) => ({
  initialPageParam: 0,
  getNextPageParam: (last: { pagination: { hasMore: boolean } }, pages: unknown[]) =>
    last.pagination.hasMore ? pages.length * size : undefined,
});
