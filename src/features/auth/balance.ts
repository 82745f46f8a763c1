import { type QueryClient, queryOptions, useQuery } from '@tanstack/react-query';
import { queryKeys } from '#/core/cache/queryKeys';
import { soldeDeMeRecevable } from '#/core/session/servedBalance';
import { getMe } from './authApi';

async function readBalance(cache: QueryClient): Promise<number> {
  const { balance = 0 } = await getMe();
  if (soldeDeMeRecevable(cache)) return balance;
  // The server pushed a newer one a moment ago.
  return cache.getQueryData<number>(queryKeys.user.balance) ?? balance;
}

/** Kept current by the session, the socket and the syncs: it never grows old by itself. */
export const balanceQuery = queryOptions({
  queryKey: queryKeys.user.balance,
  queryFn: ({ client }) => readBalance(client),
  staleTime: Number.POSITIVE_INFINITY,
  gcTime: Number.POSITIVE_INFINITY,
});

/** In hundredths of a ZUV; null while nobody knows it, which is not the same as 0. */
export const useBalanceConnu = () => useQuery(balanceQuery).data ?? null;

export const useBalance = () => useBalanceConnu() ?? 0;
