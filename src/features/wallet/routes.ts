declare global {
  namespace ReactNavigation {
    interface RootParamList {
      WalletHistory: undefined;
      DepositScreen: undefined;
      WithdrawScreen: undefined;
      BuyTokensScreen: undefined;
      TransactionDetailModal: { transactionId: string };
    }
  }
}

export {};
