import type fr from '#/i18n/fr/shell';

export default {
  'tabs.a11y': '{{label}}, tab {{index}} of {{total}}',
  'tabs.classement': 'Leaderboard',
  'tabs.home': 'Home',
  'tabs.profile': 'Profile',
  'tabs.social': 'Social',
  'tabs.wallet': 'Wallet',
} satisfies Record<keyof typeof fr, string>;
