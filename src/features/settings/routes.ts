declare global {
  namespace ReactNavigation {
    interface RootParamList {
      TwoFactorSetup: undefined;
      TwoFactorManage: undefined;
    }
  }
}

export {};
