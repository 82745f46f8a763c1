import { useIsFocused } from '@react-navigation/native';
import { useEffect, useMemo } from 'react';
import { sum } from '#/core/sum';
import { useMaintenantMinute } from '#/core/useMaintenantMinute';
import { useBalanceConnu } from '#/features/auth/balance';
import { useUserBets } from '#/features/betting/queries/useUserBets';
import { movementsOfPages } from '#/features/wallet/movements/listItems';
import { isUsable, recentMovements } from '#/features/wallet/records';
import { useMovementsFollowBalance } from '#/features/wallet/useMovementsFollowBalance';
import { useTransactions, useWalletOverview } from '#/features/wallet/walletQueries';
import { CHANGE_DAYS, changeOverMonth, dailyBalances } from './dailyBalances';
import { ventilationDansLZarnel } from './ventilation';

const SHOWN_MOVEMENTS = 4;
const MAX_PAGES = 5;

/** The server keeps no balance by day: it is read from the movements, back to a month ago where few pages do. */
function useBalanceHistory(balance: number | null, now: number) {
  const { data, hasNextPage, isFetching, isError, fetchNextPage, refetch } = useTransactions();
  const pages = data?.pages;
  const today = new Date(now).setHours(0, 0, 0, 0);
  // A new list draws the chart in again.
  const history = useMemo(
    () => (balance === null ? [] : dailyBalances(movementsOfPages(pages), balance, today)),
    [pages, balance, today],
  );
  const isShort = history.length > 0 && history.length <= CHANGE_DAYS && (pages?.length ?? 0) < MAX_PAGES;
  const readsOn = isShort && hasNextPage && !isFetching && !isError;
  useEffect(() => {
    if (readsOn) fetchNextPage();
  }, [readsOn, fetchNextPage]);
  return { history, reloadHistory: refetch };
}

export function useOpenWallet() {
  const { data: overview, isLoading, refetch: reloadOverview } = useWalletOverview();
  const { data: bets = [], refetch: reloadBets } = useUserBets();
  const known = useBalanceConnu();
  const now = useMaintenantMinute(useIsFocused());
  useMovementsFollowBalance();

  const served = overview?.balance;
  const balance = isUsable(served) ? served : known;
  const { history, reloadHistory } = useBalanceHistory(balance, now);
  const staked = sum(
    bets.filter(({ status }) => status === 'PENDING' || status === 'MATCHED').map(({ amount }) => amount),
  );
  return {
    isLoading,
    now,
    /** Nothing while the money in play or the balance is unknown. */
    figures: overview && balance !== null ? { balance, inPlay: ventilationDansLZarnel(overview, staked) } : null,
    movements: recentMovements(overview).slice(0, SHOWN_MOVEMENTS),
    history,
    change: changeOverMonth(history),
    reload: () => Promise.all([reloadOverview(), reloadBets(), reloadHistory()]),
  };
}
