import type fr from '#/i18n/fr/profile';

export default {
  'profile.language': 'Language',
  'profile.languageNotSynced': 'Language changed, except for your notifications.',
  'profile.player': 'Member',
  'profile.security': 'Security',
  'profile.theme': 'Theme',
  'profile.theme.dark': 'Dark',
  'profile.theme.light': 'Light',
  'profile.theme.system': 'Auto',
  'profile.theme.systemA11y': 'Same as the phone',
  'profile.twoFactorOff': 'Off',
  'profile.twoFactorOn': 'On',
  'refonte.parametres.deconnexionPhrase': 'Your bets in play carry on. Come back whenever you like.',
  'refonte.parametres.deconnexionTitre': 'Sign out?',
  'refonte.parametres.seDeconnecter': 'Sign out',
  'refonte.portefeuille.afficher': 'Show amounts',
  'refonte.portefeuille.masquer': 'Hide amounts',
  'refonte.portefeuille.soldeDisponible': 'Available balance',
  'refonte.portefeuille.soldeMasque': 'Balance hidden',
  'settings.loggingOut': 'Signing out',
} satisfies Record<keyof typeof fr, string>;
