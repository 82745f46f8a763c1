export default {
  'common.decrease': 'Diminuer',
  'common.decreaseX': 'Diminuer : {{quoi}}',
  'common.increase': 'Augmenter',
  'common.increaseX': 'Augmenter : {{quoi}}',
  'refonte.montant.champA11y': 'Ta mise, en ZUV',
  'refonte.montant.rapideA11y': 'Miser {{montant}} ZUV',
  'refonte.montant.unite': 'ZUV',
} as const;
