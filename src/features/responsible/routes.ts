declare global {
  namespace ReactNavigation {
    interface RootParamList {
      JeuResponsableScreen: undefined;
    }
  }
}

export {};
