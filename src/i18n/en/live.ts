import type fr from '#/i18n/fr/live';

export default {
  'bets.lotEngagedAt': 'Bet joined a group',
  'wallet.refundToast': 'Refund received: your balance is up to date.',
} satisfies Record<keyof typeof fr, string>;
