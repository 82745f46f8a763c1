import type { Routes } from '#/core/navigation/navigationRef';
import { WALLET_CASHFLOW_ENABLED } from '#/features/wallet/cashflow/switch';
import type { PlainKey } from '#/i18n/plainKey';
import type { SettingsWindow } from './SettingsWindows';

type PlainRoute = { [Route in keyof Routes]: undefined extends Routes[Route] ? Route : never }[keyof Routes];

export type SettingsRow = {
  cle: string;
  icone: string;
  libelle: PlainKey;
  /** What else the search finds it by: the things that lie on its page. */
  mots?: PlainKey;
} & ({ route: PlainRoute } | { window: SettingsWindow });

export const SETTINGS_GROUPS: { cle: string; titre: PlainKey; lignes: SettingsRow[] }[] = [
  {
    cle: 'compte',
    titre: 'settings.group.account',
    lignes: [
      {
        cle: 'account',
        icone: 'person-outline',
        libelle: 'refonte.compte.titre',
        mots: 'settings.words.account',
        route: 'CompteScreen',
      },
      {
        cle: 'security',
        icone: 'shield-checkmark-outline',
        libelle: 'settings.security',
        mots: 'settings.words.security',
        route: 'SecuriteScreen',
      },
      {
        cle: 'privacy',
        icone: 'eye-outline',
        libelle: 'refonte.confidentialite.titre',
        mots: 'settings.words.privacy',
        route: 'ConfidentialiteScreen',
      },
    ],
  },
  {
    cle: 'paris',
    titre: 'settings.group.bets',
    lignes: [
      {
        cle: 'gambling',
        icone: 'hourglass-outline',
        libelle: 'settings.gambling',
        mots: 'settings.words.gambling',
        route: 'JeuResponsableScreen',
      },
      { cle: 'stake', icone: 'cash-outline', libelle: 'settings.defaultStake', window: 'stake' },
      {
        cle: 'pool',
        icone: 'people-outline',
        libelle: 'settings.pool',
        mots: 'cascade.poolAuto',
        route: 'PreferencesPool',
      },
    ],
  },
  {
    cle: 'app',
    titre: 'settings.group.app',
    lignes: [
      {
        cle: 'notifications',
        icone: 'notifications-outline',
        libelle: 'refonte.reglagesNotifications.titre',
        mots: 'settings.words.notifications',
        route: 'NotificationPreferencesScreen',
      },
      {
        cle: 'language',
        icone: 'globe-outline',
        libelle: 'refonte.parametres.langue',
        mots: 'settings.words.language',
        route: 'LanguageScreen',
      },
      { cle: 'theme', icone: 'moon-outline', libelle: 'settings.theme', mots: 'settings.words.theme', window: 'theme' },
      {
        cle: 'audio',
        icone: 'volume-high-outline',
        libelle: 'refonte.parametres.audio',
        mots: 'settings.words.audio',
        route: 'AudioPreferencesScreen',
      },
      {
        cle: 'currency',
        icone: 'swap-horizontal-outline',
        libelle: 'refonte.parametres.devise',
        route: 'CurrencySettingsScreen',
      },
      {
        cle: 'cache',
        icone: 'images-outline',
        libelle: 'settings.imageCache',
        mots: 'settings.clearCache',
        window: 'cache',
      },
    ],
  },
  {
    cle: 'aide',
    titre: 'settings.group.help',
    lignes: [
      {
        cle: 'help',
        icone: 'help-circle-outline',
        libelle: 'help.title',
        mots: 'settings.words.help',
        route: 'AideScreen',
      },
      {
        cle: 'contact',
        icone: 'mail-outline',
        libelle: 'refonte.aide.nousEcrire',
        mots: 'settings.words.contact',
        route: 'ContactSupportScreen',
      },
      { cle: 'news', icone: 'sparkles-outline', libelle: 'whatsNew.title', route: 'NouveautesScreen' },
    ],
  },
];

/** The pages whose code is fetched once the settings are open, the likeliest first. */
export const PAGES_AHEAD: (keyof Routes)[] = [
  'EditProfileScreen',
  'CompteScreen',
  'JeuResponsableScreen',
  'NotificationPreferencesScreen',
  'LanguageScreen',
  'AudioPreferencesScreen',
  'ConfidentialiteScreen',
  'SecuriteScreen',
  'PreferencesPool',
  'AideScreen',
  'ContactSupportScreen',
  'NouveautesScreen',
  'LegalScreen',
  ...(WALLET_CASHFLOW_ENABLED ? (['CurrencySettingsScreen'] as const) : []),
];
