declare global {
  namespace ReactNavigation {
    interface RootParamList {
      FriendsListScreen: undefined;
    }
  }
}

export {};
