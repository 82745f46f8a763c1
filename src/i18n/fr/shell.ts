export default {
  'aVenir.classement.phrase': 'Le classement des joueurs et des devins se prépare. Tes paris terminés y compteront.',
  'aVenir.classement.titre': 'Bientôt, ta place',
  'aVenir.evenements': 'Voir les événements',
  'tabs.a11y': '{{label}}, onglet {{index}} sur {{total}}',
  'tabs.classement': 'Classement',
  'tabs.home': 'Accueil',
  'tabs.profile': 'Profil',
  'tabs.social': 'Social',
  'tabs.wallet': 'Portefeuille',
} as const;
