import type fr from '#/i18n/fr/controls';

export default {
  'controls.steps': 'Steps',
  'search.inLargeText': 'Search',
  'search.clearSearch': 'Clear search',
} satisfies Record<keyof typeof fr, string>;
