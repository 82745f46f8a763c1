import { useQuery } from '@tanstack/react-query';
import { apiClient } from '#/core/api/apiClient';
import { answerOf } from '#/core/api/apiErrors';
import { path } from '#/core/api/path';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { useSession } from '#/core/session/SessionContext';
import type { Profile } from './ownProfile';

const DEFINITIVE = [400, 403, 404, 410, 422];

/** The profile doesn't exist or may not be shown: asking again changes nothing. */
const estDefinitive = (failure: unknown) => DEFINITIVE.includes(answerOf(failure)?.status ?? 0);

async function getPublicProfile(id: string): Promise<Profile> {
  const { data } = await apiClient.get(path`/profile/${id}`);
  if (typeof data?.username !== 'string') throw new Error('The answer is no profile.');
  return data;
}

export const usePublicProfile = (userId: string) =>
  useQuery({
    queryKey: queryKeys.profile.public(userId),
    queryFn: () => getPublicProfile(userId),
    enabled: useSession().isAuthenticated && Boolean(userId),
    staleTime: QUERY_STALE_TIMES.userProfile,
    gcTime: QUERY_GC_TIMES.critical,
    retry: (failures, failure) => failures < 1 && !estDefinitive(failure),
  });
