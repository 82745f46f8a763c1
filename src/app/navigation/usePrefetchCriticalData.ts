import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { souscrireMasquageSolde } from '#/core/money/balanceHiding';
import { useAuth } from '#/features/auth/useAuth';
import { openBetsQuery, resolvedBetsQuery } from '#/features/betting/queries/betQueries';
import { unreadCountQuery } from '#/features/notifications/unreadCount';
import { walletOverviewQuery } from '#/features/wallet/walletQueries';

const FRESH_FOR_MS = 15_000;
const WALLET_FRESH_FOR_MS = 30_000;
const COUNT_FRESH_FOR_MS = 10_000;
const COUNT_AFTER_MS = 1500;

/** Warms what a member looks at first. Each feature adds its query here. */
export function usePrefetchCriticalData() {
  const client = useQueryClient();
  const { isAuthenticated } = useAuth();
  useEffect(() => {
    if (!isAuthenticated) return;
    client.prefetchQuery({ ...walletOverviewQuery, staleTime: WALLET_FRESH_FOR_MS });
    client.prefetchQuery({ ...openBetsQuery, staleTime: FRESH_FOR_MS });
    client.prefetchInfiniteQuery({ ...resolvedBetsQuery(), staleTime: FRESH_FOR_MS });
    const unread = setTimeout(
      () => client.prefetchQuery({ ...unreadCountQuery, staleTime: COUNT_FRESH_FOR_MS }),
      COUNT_AFTER_MS,
    );
    return () => clearTimeout(unread);
  }, [client, isAuthenticated]);
  // Reads the stored choice now: else a hidden balance would show for the wallet's first frames.
  useEffect(() => souscrireMasquageSolde(() => {}), []);
}
