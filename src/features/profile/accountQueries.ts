import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { apiClient } from '#/core/api/apiClient';
import { invalidate } from '#/core/cache/invalidate';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { updateMyProfile } from '#/features/profile/ownProfile';

/** Saves the changed fields of the member's own profile. */
export function useUpdateProfile() {
  const client = useQueryClient();
  return useMutation({
    mutationFn: updateMyProfile,
    onSuccess: () => invalidate(client, queryKeys.profile.me),
  });
}

export const getMatchingPreferences = (): Promise<object> =>
  apiClient.get('/users/me/matching-preferences').then(({ data }) => data);

/** How the member wants to be matched, as served: nothing here reads a field of it. */
export const useMatchingPreferences = () =>
  useQuery({
    queryKey: queryKeys.settings.matchingPreferences,
    queryFn: getMatchingPreferences,
    staleTime: QUERY_STALE_TIMES.settings,
    gcTime: QUERY_GC_TIMES.standard,
    retry: 1,
  });
