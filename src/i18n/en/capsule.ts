import type fr from '#/i18n/fr/capsule';

export default {
  'refonteV2.capsule.accessibilite_one': '{{count}} bet in play. Open My bets',
  'refonteV2.capsule.accessibilite_other': '{{count}} bets in play. Open My bets',
  'refonteV2.capsule.paris_one': '{{count}} bet in play',
  'refonteV2.capsule.paris_other': '{{count}} bets in play',
} satisfies Record<keyof typeof fr, string>;
