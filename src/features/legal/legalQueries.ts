import { queryOptions } from '@tanstack/react-query';
import { queryKeys } from '#/core/cache/queryKeys';
import { getMe } from '#/features/auth/authApi';
import { getVersionsLegales } from '#/features/auth/legalVersions';

/** The record that the session reads too: whoever comes second finds it there. */
export const memberQuery = queryOptions({
  queryKey: queryKeys.auth.me,
  queryFn: getMe,
  staleTime: 300_000,
  retry: 1,
});

export const currentVersionsQuery = queryOptions({
  queryKey: queryKeys.legal.current,
  queryFn: getVersionsLegales,
  staleTime: 600_000,
});
