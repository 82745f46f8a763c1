export default {
  'refonteV2.capsule.accessibilite_one': '{{count}} pari en jeu. Ouvrir Mes paris',
  'refonteV2.capsule.accessibilite_other': '{{count}} paris en jeu. Ouvrir Mes paris',
  'refonteV2.capsule.paris_one': '{{count}} pari en jeu',
  'refonteV2.capsule.paris_other': '{{count}} paris en jeu',
} as const;
