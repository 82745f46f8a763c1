import type fr from '#/i18n/fr/shell';

export default {
  'aVenir.classement.phrase': 'The leaderboard of players and predictors is on its way. Your settled bets will count.',
  'aVenir.classement.titre': 'Your place, soon',
  'aVenir.evenements': 'See the events',
  'tabs.a11y': '{{label}}, tab {{index}} of {{total}}',
  'tabs.classement': 'Leaders',
  'tabs.home': 'Home',
  'tabs.profile': 'Profile',
  'tabs.social': 'Social',
  'tabs.wallet': 'Wallet',
} satisfies Record<keyof typeof fr, string>;
