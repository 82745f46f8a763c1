import { useQuery } from '@tanstack/react-query';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { get2FAStatus } from '#/features/auth/twoFactorApi';
import { useIsAuthenticated } from '#/features/auth/useAuth';

export const useTwoFactorStatus = () =>
  useQuery({
    queryKey: queryKeys.settings.twoFactorStatus,
    queryFn: get2FAStatus,
    enabled: useIsAuthenticated(),
    staleTime: QUERY_STALE_TIMES.settings,
    gcTime: QUERY_GC_TIMES.standard,
    retry: false,
    placeholderData: { enabled: false },
  });

interface Statut {
  data?: { enabled?: boolean } | undefined;
  isPlaceholderData: boolean;
}

/** The placeholder says nothing of the member. */
export function etatDeuxFacteurs({ data, isPlaceholderData }: Statut) {
  if (!data || isPlaceholderData) return 'inconnu';
  return data.enabled === true ? 'active' : 'inactive';
}
