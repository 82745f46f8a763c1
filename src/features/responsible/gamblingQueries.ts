import { queryOptions, useQuery } from '@tanstack/react-query';
import { QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import type { GamblingLimits, SelfExclusionState } from './gamblingRecords';
import { getEtatExclusion, getLimitesDeJeu } from './limitsApi';

// A broken answer must never read as "no limit" or "no pause".

export function checkedLimits(served: GamblingLimits): GamblingLimits {
  if (typeof served !== 'object' || !served || Array.isArray(served)) throw new Error('The answer holds no limits.');
  return { ...served, pending: Array.isArray(served.pending) ? served.pending.filter(Boolean) : [] };
}

export function checkedExclusion<State extends SelfExclusionState>(served: State): State {
  if (typeof served?.isExcluded !== 'boolean') throw new Error('The answer is no exclusion state.');
  return served;
}

export const limitsQuery = queryOptions({
  queryKey: queryKeys.settings.limitesDeJeu,
  queryFn: () => getLimitesDeJeu().then(checkedLimits),
  staleTime: QUERY_STALE_TIMES.settings,
});

export const exclusionQuery = queryOptions({
  queryKey: queryKeys.settings.exclusion,
  queryFn: () => getEtatExclusion().then(checkedExclusion),
  staleTime: QUERY_STALE_TIMES.settings,
});

export const useLimitesDeJeu = () => useQuery(limitsQuery);
export const useEtatExclusion = () => useQuery(exclusionQuery);
