export default {
  'bets.lotEngagedAt': 'Pari entré dans un groupe',
  'wallet.refundToast': 'Pari remboursé. Ta mise est revenue sur ton solde.',
} as const;
