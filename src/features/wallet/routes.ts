declare global {
  namespace ReactNavigation {
    interface RootParamList {
      WalletHistory: undefined;
      TransactionDetailModal: { transactionId: string };
    }
  }
}

export {};
