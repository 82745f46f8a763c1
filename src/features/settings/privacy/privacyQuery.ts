import { queryOptions } from '@tanstack/react-query';
import { QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { getPrivacySettings } from '#/features/members/accountApi';

export const privacyQuery = queryOptions({
  queryKey: queryKeys.settings.privacy,
  queryFn: async () => {
    const served = await getPrivacySettings();
    // A broken answer must never read as "friends only".
    if (typeof served?.betsVisibility !== 'string' || typeof served.dmPolicy !== 'string') {
      throw new Error('The answer holds no privacy settings.');
    }
    return served;
  },
  staleTime: QUERY_STALE_TIMES.settings,
});
