import type fr from '#/i18n/fr/events';

export default {
  'categories.autre': 'Other',
  'categories.business': 'Business',
  'categories.crypto': 'Crypto',
  'categories.culture_societe': 'Culture and society',
  'categories.divertissement': 'Entertainment',
  'categories.esports_gaming': 'Esports and gaming',
  'categories.insolite': 'Offbeat',
  'categories.politique': 'Politics',
  'categories.science_espace': 'Science and space',
  'categories.sport': 'Sport',
  'categories.tech': 'Tech',
  'refonte.issue.fermeeA11y': '{{issue}}, closed to bets',
} satisfies Record<keyof typeof fr, string>;
