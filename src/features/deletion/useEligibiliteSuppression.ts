import { useQuery } from '@tanstack/react-query';
import { queryKeys } from '#/core/cache/queryKeys';
import { MINUTE } from '#/core/format/dates';
import { getDeletionEligibility } from '#/features/members/accountApi';

async function readEligibility() {
  const served = await getDeletionEligibility();
  if (typeof served?.eligible !== 'boolean') throw new Error("The answer doesn't say whether the account may go.");
  return served;
}

/** Asked again each time it is enabled. */
export const useEligibiliteSuppression = (enabled: boolean) =>
  useQuery({
    queryKey: queryKeys.settings.deletionEligibility,
    queryFn: readEligibility,
    enabled,
    staleTime: 0,
    gcTime: MINUTE,
    retry: 1,
  });
