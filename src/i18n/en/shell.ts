import type fr from '#/i18n/fr/shell';

export default {
  'aVenir.classement.phrase': 'The leaderboard of players and predictors is on its way. Your settled bets will count.',
  'aVenir.classement.titre': 'Your place, soon',
  'aVenir.evenements': 'See the events',
  'aVenir.social.phrase': 'Friends, challenges and leagues are coming to this tab.',
  'aVenir.social.titre': 'Your friends, soon',
  'aVenir.wallet.phrase': 'Every stake and every win will have its line in this tab.',
  'aVenir.wallet.titre': 'Your transactions, soon',
  'tabs.a11y': '{{label}}, tab {{index}} of {{total}}',
  'tabs.classement': 'Leaders',
  'tabs.home': 'Home',
  'tabs.profile': 'Profile',
  'tabs.social': 'Social',
  'tabs.wallet': 'Wallet',
} satisfies Record<keyof typeof fr, string>;
