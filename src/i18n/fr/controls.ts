export default {
  'controls.steps': 'Étapes',
  'search.inLargeText': 'Rechercher',
  'search.clearSearch': 'Effacer la recherche',
} as const;
