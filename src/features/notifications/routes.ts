declare global {
  namespace ReactNavigation {
    interface RootParamList {
      NotificationsScreen: undefined;
    }
  }
}

export {};
