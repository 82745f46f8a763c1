import { type QueryClient, queryOptions, useQuery } from '@tanstack/react-query';
import { queryKeys } from '#/core/cache/queryKeys';
import { soldeDeMeRecevable } from '#/core/session/servedBalance';
import { getMe } from './authApi';
import { createReadingOrder } from './readingOrder';

/** The session reads it, too. */
export const beginBalanceReading = createReadingOrder();

async function readBalance(cache: QueryClient): Promise<number> {
  const isLatest = beginBalanceReading();
  const { balance = 0 } = await getMe();
  if (isLatest() && soldeDeMeRecevable(cache)) return balance;
  // A newer one has been read or pushed meanwhile.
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
