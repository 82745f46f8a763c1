export default {
  'categories.autre': 'Autre',
  'categories.business': 'Business',
  'categories.crypto': 'Crypto',
  'categories.culture_societe': 'Culture et société',
  'categories.divertissement': 'Divertissement',
  'categories.esports_gaming': 'Esport et jeux vidéo',
  'categories.insolite': 'Insolite',
  'categories.politique': 'Politique',
  'categories.science_espace': 'Science et espace',
  'categories.sport': 'Sport',
  'categories.tech': 'Tech',
  'refonte.issue.fermeeA11y': '{{issue}}, fermée aux paris',
} as const;
