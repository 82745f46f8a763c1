import type fr from '#/i18n/fr/profile';

export default {
  'profile.player': 'Member',
  'refonte.parametres.deconnexionPhrase': 'Your bets in play carry on. Come back whenever you like.',
  'refonte.parametres.deconnexionTitre': 'Sign out?',
  'refonte.parametres.seDeconnecter': 'Sign out',
  'refonte.portefeuille.afficher': 'Show amounts',
  'refonte.portefeuille.masquer': 'Hide amounts',
  'refonte.portefeuille.soldeDisponible': 'Available balance',
  'refonte.portefeuille.soldeMasque': 'Balance hidden',
  'settings.loggingOut': 'Signing out',
} satisfies Record<keyof typeof fr, string>;
