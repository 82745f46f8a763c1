import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys, sharedKeys } from '#/core/cache/queryKeys';
import { newestFirst } from './movements/listItems';
import { isUsable, recentMovements } from './records';
import { useWalletOverview } from './walletQueries';

/** A sync after a time away brings the balance alone. What explains it is then read again, once for each balance. */
export function useMovementsFollowBalance() {
  const client = useQueryClient();
  const { data } = useWalletOverview();
  const balance = data?.balance;
  const movements = newestFirst(recentMovements(data));
  // Several may bear the same time: a win and its commission.
  const latest = movements.filter(({ date }) => date.getTime() === movements[0]?.date.getTime());
  const isExplained = latest.length === 0 || latest.some(({ tx }) => tx.balanceAfter === balance);
  const unexplained = isUsable(balance) && !isExplained ? balance : null;
  useEffect(() => {
    if (unexplained === null) return;
    invalidate(client, queryKeys.wallet.overview, queryKeys.wallet.stats, sharedKeys.walletTransactions);
  }, [client, unexplained]);
}
