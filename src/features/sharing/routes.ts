declare global {
  namespace ReactNavigation {
    interface RootParamList {
      /** Without an id, the member's own card. */
      ProfileShare: { userId?: string } | undefined;
    }
  }
}

export {};
