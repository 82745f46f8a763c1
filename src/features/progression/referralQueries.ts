import { useQuery } from '@tanstack/react-query';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { getMyReferralInfo } from './referralApi';

export const useReferralInfo = ({ enabled = true }: { enabled?: boolean } = {}) =>
  useQuery({
    queryKey: queryKeys.referral.info,
    queryFn: getMyReferralInfo,
    enabled,
    staleTime: QUERY_STALE_TIMES.referral,
    gcTime: QUERY_GC_TIMES.critical,
    retry: false,
  });
