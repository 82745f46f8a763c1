export default {
  'refonte.commun.fermer': 'Fermer',
  'refonte.commun.retour': 'Retour',
} as const;
