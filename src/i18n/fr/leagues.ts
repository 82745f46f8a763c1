export default {
  'ligueReglages.refus.titre': 'Réglage de la ligue',
  'ligueReglages.refus.invitation.OWNER': 'Dans cette ligue, les invitations sont réservées au propriétaire.',
  'ligueReglages.refus.invitation.ADMINS':
    'Dans cette ligue, les invitations sont réservées au propriétaire et aux admins.',
  'ligueReglages.refus.invitation.MEMBERS': 'Il faut être membre de cette ligue pour y inviter.',
  'ligueReglages.refus.defi.OWNER': 'Dans cette ligue, les défis sont réservés au propriétaire.',
  'ligueReglages.refus.defi.ADMINS': 'Dans cette ligue, les défis sont réservés au propriétaire et aux admins.',
  'ligueReglages.refus.defi.MEMBERS': 'Il faut être membre de cette ligue pour y lancer un défi.',
  'ligueReglages.refus.proprietaire': 'Ce réglage est réservé au propriétaire de la ligue.',
  'ligueReglages.refus.pariPlace': "Ton pari est en jeu, mais le défi n'a pas été publié. {{raison}}",
  'ligueReglages.defiEchec.nonVerifie': "Les règles de la ligue n'ont pas pu être vérifiées. Rien n'a été prélevé.",
  'ligueReglages.defiEchec.carteNonPubliee': "Ton pari est en jeu, mais le défi n'est pas arrivé dans la discussion.",
  'groups.deleteGroupOpenBets_one':
    '{{count}} pari est encore en jeu. Tu pourras supprimer la ligue après son résultat.',
  'groups.deleteGroupOpenBets_other':
    '{{count}} paris sont encore en jeu. Tu pourras supprimer la ligue après leurs résultats.',
  'groups.deleteGroupOpenBetsUnknown':
    'Des paris sont encore en jeu. Tu pourras supprimer la ligue après leurs résultats.',
} as const;
