declare global {
  namespace ReactNavigation {
    interface RootParamList {
      SettingsScreen: undefined;
      CompteScreen: undefined;
      SecuriteScreen: undefined;
      TwoFactorSetup: undefined;
      TwoFactorManage: undefined;
      ConfidentialiteScreen: undefined;
      BlockedUsersScreen: undefined;
      MasquagesDuFilScreen: undefined;
      NotificationPreferencesScreen: undefined;
      LanguageScreen: undefined;
      CurrencySettingsScreen: undefined;
      AudioPreferencesScreen: undefined;
      AideScreen: undefined;
      HelpCategoryScreen: { categoryId: string };
      ContactSupportScreen: undefined;
      NouveautesScreen: undefined;
      LegalScreen: { type: 'licenses' };
    }
  }
}

export {};
