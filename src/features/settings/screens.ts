import { type Ecrans, lazyScreen } from '#/ui/navigation/screenTable';

/** The settings pages, by route. All of them are for members. */
export const settingsScreens = {
  SettingsScreen: lazyScreen(() => import('./home/ParametresScreen'), 'ParametresScreen'),
  CompteScreen: lazyScreen(() => import('./account/CompteScreen'), 'CompteScreen'),
  SecuriteScreen: lazyScreen(() => import('./security/SecuriteScreen'), 'SecuriteScreen'),
  ConfidentialiteScreen: lazyScreen(() => import('./privacy/ConfidentialiteScreen'), 'ConfidentialiteScreen'),
  BlockedUsersScreen: lazyScreen(() => import('./privacy/BlockedUsersScreen'), 'BlockedUsersScreen'),
  MasquagesDuFilScreen: lazyScreen(() => import('./hidden/MasquagesDuFilScreen'), 'MasquagesDuFilScreen'),
  NotificationPreferencesScreen: lazyScreen(
    () => import('./notificationPreferences/NotificationPreferencesScreen'),
    'NotificationPreferencesScreen',
  ),
  LanguageScreen: lazyScreen(() => import('./language/LanguageScreen'), 'LanguageScreen'),
  CurrencySettingsScreen: lazyScreen(() => import('./currency/CurrencySettingsScreen'), 'CurrencySettingsScreen'),
  AudioPreferencesScreen: lazyScreen(() => import('./audio/AudioPreferencesScreen'), 'AudioPreferencesScreen'),
  AideScreen: lazyScreen(() => import('./help/AideScreen'), 'AideScreen'),
  HelpCategoryScreen: lazyScreen(() => import('./help/HelpCategoryScreen'), 'HelpCategoryScreen'),
  ContactSupportScreen: lazyScreen(() => import('./help/ContactSupportScreen'), 'ContactSupportScreen'),
  NouveautesScreen: lazyScreen(() => import('./about/NouveautesScreen'), 'NouveautesScreen'),
  LegalScreen: lazyScreen(() => import('./about/LegalScreen'), 'LegalScreen'),
  TwoFactorSetup: lazyScreen(
    () => import('#/features/auth/twoFactorSetup/TwoFactorSetupScreen'),
    'TwoFactorSetupScreen',
  ),
  TwoFactorManage: lazyScreen(
    () => import('#/features/auth/twoFactorSetup/TwoFactorManageScreen'),
    'TwoFactorManageScreen',
  ),
} satisfies Ecrans;
