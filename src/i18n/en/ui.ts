import type fr from '#/i18n/fr/ui';

export default {
  'refonteV2.issue.toi': 'You',
  'refonte.pari.optionA11y': '{{libelle}}: {{valeur}}',
  'refonteV2.reglette.libelle': 'Your stake, in ZUV',
  'refonteV2.reglette.ramenee.max': 'Lowered to the maximum: {{montant}}',
  'refonteV2.reglette.ramenee.min': 'Raised to the minimum: {{montant}}',
  'refonteV2.reglette.saisir': 'Type the amount',
  'refonteV2.reglette.valider': 'Confirm amount',
} satisfies Record<keyof typeof fr, string>;
