import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys, sharedKeys } from '#/core/cache/queryKeys';
import { recentMovements } from './records';
import { useWalletOverview } from './walletQueries';

/** A sync after a time away brings the balance alone. What explains it is then read again, once for each balance. */
export function useMovementsFollowBalance() {
  const client = useQueryClient();
  const { data } = useWalletOverview();
  const movements = recentMovements(data);
  const isExplained = movements.length === 0 || movements[0]?.balanceAfter === data?.balance;
  const unexplained = isExplained ? null : data?.balance;
  useEffect(() => {
    if (unexplained === null) return;
    invalidate(client, queryKeys.wallet.overview, queryKeys.wallet.stats, sharedKeys.walletTransactions);
  }, [client, unexplained]);
}
