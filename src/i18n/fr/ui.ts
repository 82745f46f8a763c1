export default {
  'refonteV2.issue.toi': 'Toi',
  'refonte.pari.optionA11y': '{{libelle}} : {{valeur}}',
  'refonteV2.reglette.libelle': 'Ta mise, en ZUV',
  'refonteV2.reglette.ramenee.max': 'Ramenée au maximum : {{montant}}',
  'refonteV2.reglette.ramenee.min': 'Remontée au minimum : {{montant}}',
  'refonteV2.reglette.saisir': 'Saisir le montant au clavier',
  'refonteV2.reglette.valider': 'Valider le montant',
} as const;
