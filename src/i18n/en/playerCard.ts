import type fr from '#/i18n/fr/playerCard';

export default {
  'carteJoueur.agrandir': 'Enlarge the code',
  'carteJoueur.amis': 'Friends',
  'carteJoueur.classement': 'Leaderboard',
  'carteJoueur.depuis': 'Member since',
  'carteJoueur.membre': 'Zebrolan member',
  'carteJoueur.palier': 'Tier',
  'carteJoueur.palierSur': '{{n}} of {{total}}',
  'carteJoueur.points': 'Points',
  'carteJoueur.pronostics': 'Predictions',
  'carteJoueur.rangSur': '{{rang}} of {{total}}',
  'carteJoueur.scanneLe': 'Scan to add them',
  'carteJoueur.scanneMoi': 'Scan to add me',
  'carteJoueur.titre': 'Player card',
} satisfies Record<keyof typeof fr, string>;
