import { useIsFocused } from '@react-navigation/native';
import { useMaintenantMinute } from '#/core/useMaintenantMinute';
import { useBalanceConnu } from '#/features/auth/balance';
import { useEventExtras } from '#/features/betting/queries/useEventExtras';
import { useUserBets } from '#/features/betting/queries/useUserBets';
import type { Bet } from '#/features/betting/rules/bet';
import { isUsable, recentMovements, servedAmount } from '#/features/wallet/records';
import { useMovementsFollowBalance } from '#/features/wallet/useMovementsFollowBalance';
import { useWalletOverview } from '#/features/wallet/walletQueries';
import { barreDeLArgent, ouEstTonArgent } from './moneyInPlay';
import { derniersMouvements } from './statement';

const NO_BETS: Bet[] = [];

/** The page's figures. One that rests on an answer which hasn't come is absent, never 0. */
export function useClosedWallet() {
  const { data: overview, isLoading: isLoadingOverview, refetch: reloadOverview } = useWalletOverview();
  const { data: bets, isLoading: isLoadingBets, refetch: reloadBets } = useUserBets();
  const known = useBalanceConnu();
  const now = useMaintenantMinute(useIsFocused());
  useMovementsFollowBalance();

  const onTheWall =
    (servedAmount(overview?.openKlashEscrowAmount) ?? 0) + (servedAmount(overview?.openProposalEscrowAmount) ?? 0);
  const serverTotal = servedAmount(overview?.inZarnelAmount);
  const extras = useEventExtras(bets ?? NO_BETS);
  const images = new Map([...extras].map(([eventId, { thumbUri }]) => [eventId, thumbUri]));
  const money = ouEstTonArgent(bets, onTheWall, serverTotal, images);
  return {
    isLoadingOverview,
    isLoadingBets,
    balance: overview && (isUsable(overview.balance) ? overview.balance : (known ?? undefined)),
    inPlay: overview && (bets || serverTotal !== null) ? money.total : undefined,
    money: bets && money,
    split: overview && bets && barreDeLArgent(money),
    lines: overview && derniersMouvements(recentMovements(overview), now),
    reload: () => Promise.all([reloadOverview(), reloadBets()]),
  };
}
