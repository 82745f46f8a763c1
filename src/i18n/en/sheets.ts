import type fr from '#/i18n/fr/sheets';

export default {
  'refonte.commun.fermer': 'Close',
  'refonte.commun.retour': 'Back',
} satisfies Record<keyof typeof fr, string>;
