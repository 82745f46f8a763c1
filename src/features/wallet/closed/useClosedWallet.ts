import { useIsFocused } from '@react-navigation/native';
import { useMaintenantMinute } from '#/core/useMaintenantMinute';
import { useUserBets } from '#/features/betting/queries/useUserBets';
import { recentMovements, servedAmount } from '#/features/wallet/records';
import { useMovementsFollowBalance } from '#/features/wallet/useMovementsFollowBalance';
import { useWalletOverview } from '#/features/wallet/walletQueries';
import { barreDeLArgent, ouEstTonArgent } from './moneyInPlay';
import { derniersMouvements } from './statement';

/** The page's figures. One that rests on an answer which hasn't come is absent, never 0. */
export function useClosedWallet() {
  const { data: overview, isLoading: isLoadingOverview, refetch: reloadOverview } = useWalletOverview();
  const { data: bets, isLoading: isLoadingBets, refetch: reloadBets } = useUserBets();
  const now = useMaintenantMinute(useIsFocused());
  useMovementsFollowBalance();

  const onTheWall =
    (servedAmount(overview?.openKlashEscrowAmount) ?? 0) + (servedAmount(overview?.openProposalEscrowAmount) ?? 0);
  const serverTotal = servedAmount(overview?.inZarnelAmount);
  const money = ouEstTonArgent(bets, onTheWall, serverTotal);
  return {
    isLoadingOverview,
    isLoadingBets,
    balance: overview?.balance,
    inPlay: overview && (bets || serverTotal !== null) ? money.total : undefined,
    money: bets && money,
    split: overview && bets && barreDeLArgent(money),
    lines: overview && derniersMouvements(recentMovements(overview), now),
    reload: () => Promise.all([reloadOverview(), reloadBets()]),
  };
}
