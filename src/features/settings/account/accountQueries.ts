import { queryOptions, useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { invalidate } from '#/core/cache/invalidate';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { getMatchingPreferences, updateMyProfile } from '#/features/members/accountApi';

/** Saves the changed fields of the member's own profile. */
export function useUpdateProfile() {
  const client = useQueryClient();
  return useMutation({
    mutationFn: updateMyProfile,
    onSuccess: () => invalidate(client, queryKeys.profile.me),
  });
}

/** How the member wants to be matched, as served: nothing here reads a field of it. */
export const matchingPreferencesQuery = queryOptions({
  queryKey: queryKeys.settings.matchingPreferences,
  queryFn: getMatchingPreferences,
  staleTime: QUERY_STALE_TIMES.settings,
  gcTime: QUERY_GC_TIMES.standard,
  retry: 1,
});

export const useMatchingPreferences = () => useQuery(matchingPreferencesQuery);
