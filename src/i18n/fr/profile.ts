export default {
  'profile.player': 'Membre',
  'refonte.parametres.deconnexionPhrase': 'Tes paris en jeu continuent sans toi. Reviens quand tu veux.',
  'refonte.parametres.deconnexionTitre': 'Te déconnecter ?',
  'refonte.parametres.seDeconnecter': 'Se déconnecter',
  'refonte.portefeuille.afficher': 'Afficher les montants',
  'refonte.portefeuille.masquer': 'Masquer les montants',
  'refonte.portefeuille.soldeDisponible': 'Solde disponible',
  'refonte.portefeuille.soldeMasque': 'Solde masqué',
  'settings.loggingOut': 'Déconnexion en cours',
} as const;
