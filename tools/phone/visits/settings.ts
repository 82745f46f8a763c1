import type { settingsScreens } from '#/features/settings/screens';
import type { Visits } from '../visit.ts';

export const SETTINGS_VISITS: Visits<Exclude<keyof typeof settingsScreens, `TwoFactor${string}`>> = {
  SettingsScreen: [
    { name: 'stake', taps: ['settings-item-stake'] },
    { name: 'version', taps: ['parametres-version'] },
  ],
  CompteScreen: { taps: ['settings-item-delete-account'] },
  SecuriteScreen: { taps: ['aide-question-sec_3'] },
  ConfidentialiteScreen: { taps: ['confidentialite-paris'] },
  BlockedUsersScreen: {},
  MasquagesDuFilScreen: {},
  NotificationPreferencesScreen: {},
  LanguageScreen: {},
  CurrencySettingsScreen: {},
  AudioPreferencesScreen: {},
  AideScreen: {},
  HelpCategoryScreen: { params: () => ({ categoryId: 'betting' }) },
  ContactSupportScreen: { taps: ['contact-envoyer'] },
  NouveautesScreen: {},
  LegalScreen: { params: () => ({ type: 'licenses' }) },
};
