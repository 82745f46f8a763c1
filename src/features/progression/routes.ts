declare global {
  namespace ReactNavigation {
    interface RootParamList {
      Missions: undefined;
      XPScreen: undefined;
      AchievementsScreen: { succesId?: string } | undefined;
      ReferralScreen: undefined;
    }
  }
}

export {};
