import { useMutation, useQuery, useQueryClient } from '@tanstack/react-query';
import { invalidate } from '#/core/cache/invalidate';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { applyReferralCode, getMyReferralInfo, regenerateReferralCode } from './referralApi';

export const useReferralInfo = ({ enabled = true }: { enabled?: boolean } = {}) =>
  useQuery({
    queryKey: queryKeys.referral.info,
    queryFn: getMyReferralInfo,
    enabled,
    staleTime: QUERY_STALE_TIMES.referral,
    gcTime: QUERY_GC_TIMES.critical,
    retry: false,
  });

export function useApplyReferralCode() {
  const client = useQueryClient();
  return useMutation({
    mutationFn: applyReferralCode,
    onSuccess: () => invalidate(client, queryKeys.referral.info, queryKeys.profile.me, queryKeys.wallet.overview),
  });
}

export function useRegenerateCode() {
  const client = useQueryClient();
  return useMutation({
    mutationFn: regenerateReferralCode,
    onSuccess: () => invalidate(client, queryKeys.referral.info),
  });
}
