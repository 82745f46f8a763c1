export default {
  'bets.lotEngagedAt': 'Pari entré dans un groupe',
  'wallet.refundToast': 'Remboursement reçu : ton solde est à jour.',
} as const;
