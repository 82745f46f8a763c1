import type fr from '#/i18n/fr/live';

export default {
  'bets.lotEngagedAt': 'Bet joined a group',
  'wallet.refundToast': 'Bet refunded. Your stake is back in your balance.',
} satisfies Record<keyof typeof fr, string>;
