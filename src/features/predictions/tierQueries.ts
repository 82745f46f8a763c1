import { queryOptions, useQuery } from '@tanstack/react-query';
import { apiClient } from '#/core/api/apiClient';
import { getErrorMessage, getErrorStatus } from '#/core/api/apiErrors';
import { path } from '#/core/api/path';
import { QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';

export interface PredictorTier {
  /** From 1 to 17. */
  level: number;
  name: string;
  emoji?: string;
  minScore: number;
  /** Null for the top tier. */
  maxScore: number | null;
}

/** How far a member has come as a predictor. */
export interface PredictorProgress {
  currentTier?: PredictorTier;
  nextTier: PredictorTier | null;
  score: number;
  /** From the floor of the current tier to that of the next, 0 to 1. */
  progressRatio: number;
}

async function readProgress(url: string): Promise<PredictorProgress | null> {
  try {
    const { data } = await apiClient.get(url);
    return data;
  } catch (failure) {
    // Whoever has predicted nothing has no tier yet.
    if (getErrorStatus(failure) === 404) return null;
    throw new Error(getErrorMessage(failure));
  }
}

const myTierQuery = queryOptions({
  queryKey: queryKeys.predictions.myTier(),
  queryFn: () => readProgress('/predictions/me/tier'),
  staleTime: QUERY_STALE_TIMES.predictions,
  retry: 1,
  refetchOnWindowFocus: true,
});

export const useMyTier = () => useQuery(myTierQuery);

const userTierQuery = (userId: string) =>
  queryOptions({
    queryKey: queryKeys.predictions.userTier(userId),
    queryFn: () => readProgress(path`/predictions/tier/${userId}`),
    staleTime: QUERY_STALE_TIMES.leaderboard,
    retry: 1,
    enabled: userId !== '',
  });

export const useUserTier = (userId = '') => useQuery(userTierQuery(userId));
