export default {
  'controls.steps': 'Étapes',
  'search.clearSearch': 'Effacer la recherche',
} as const;
