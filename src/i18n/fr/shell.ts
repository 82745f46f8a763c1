export default {
  'tabs.a11y': '{{label}}, onglet {{index}} sur {{total}}',
  'tabs.classement': 'Classement',
  'tabs.home': 'Accueil',
  'tabs.profile': 'Profil',
  'tabs.social': 'Social',
  'tabs.wallet': 'Portefeuille',
} as const;
