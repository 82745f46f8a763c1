import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';
import { transitions } from '#/ui/navigation/transitions';

export const walletScreens = {
  WalletHistory: lazyScreen(() => import('./history/WalletHistoryScreen'), 'WalletHistoryScreen'),
  TransactionDetailModal: lazyScreen(() => import('./detail/TransactionDetailModal'), 'TransactionDetailModal', {
    shape: 'detail',
    options: transitions.SwipeBack,
  }),
  DepositScreen: lazyScreen(() => import('./cashflow/DepositScreen'), 'DepositScreen'),
  WithdrawScreen: lazyScreen(() => import('./cashflow/WithdrawScreen'), 'WithdrawScreen'),
  BuyTokensScreen: lazyScreen(() => import('./cashflow/BuyTokensScreen'), 'BuyTokensScreen'),
} satisfies Ecrans;
