import type fr from '#/i18n/fr/kit';

export default {
  'common.decrease': 'Decrease',
  'common.decreaseX': 'Decrease: {{quoi}}',
  'common.increase': 'Increase',
  'common.increaseX': 'Increase: {{quoi}}',
  'refonte.montant.champA11y': 'Your stake, in ZUV',
  'refonte.montant.rapideA11y': 'Bet {{montant}} ZUV',
  'refonte.montant.unite': 'ZUV',
} satisfies Record<keyof typeof fr, string>;
