declare global {
  namespace ReactNavigation {
    interface RootParamList {
      ShopScreen: undefined;
      InventoryScreen: undefined;
    }
  }
}

export {};
