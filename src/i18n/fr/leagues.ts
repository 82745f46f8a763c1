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
  'ligueReglages.defiEchec.nonVerifie':
    "Les règles de la ligue n'ont pas pu être vérifiées. Cet envoi n'a rien prélevé.",
  'ligueReglages.defiEchec.carteNonPubliee': "Ton pari est en jeu, mais le défi n'est pas arrivé dans la discussion.",
  'groups.deleteGroupOpenBets_one':
    '{{count}} pari est encore en jeu. Tu pourras supprimer la ligue après son résultat.',
  'groups.deleteGroupOpenBets_other':
    '{{count}} paris sont encore en jeu. Tu pourras supprimer la ligue après leurs résultats.',
  'groups.deleteGroupOpenBetsUnknown':
    'Des paris sont encore en jeu. Tu pourras supprimer la ligue après leurs résultats.',
  'groups.errorRetry': "Ça n'a pas marché. Réessaie dans un instant.",
  'groups.errorCreateRetry': "Ta ligue n'a pas été créée. Réessaie dans un instant.",
  'groups.leaveRefusParis_one':
    'Tu as {{count}} pari en jeu dans cette ligue. Tu pourras la quitter après son résultat.',
  'groups.leaveRefusParis_other':
    'Tu as {{count}} paris en jeu dans cette ligue. Tu pourras la quitter après leurs résultats.',
  'groups.leaveRefusParisSansNombre':
    'Tu as des paris en jeu dans cette ligue. Tu pourras la quitter après leurs résultats.',
  'groups.limiteDeLigues': 'Tu es déjà dans {{max}} ligues. Quittes-en une pour en créer une autre.',
  'groups.creationPendantExclusion': 'Tu ne peux pas créer de ligue pendant ton auto-exclusion.',
  'groups.joinInactive': "Cette ligue n'accueille plus de membres.",
  'refonteV2.gestionLigue.lienInconnuPhrase':
    "Ce code est inconnu ou n'est plus valable. Demande un nouveau lien à la ligue.",
  'refonteV2.gestionLigue.invitationIntrouvable': "Cette invitation n'est plus valable.",
  'groupSettings.wallpaperUpdateError': "Le fond n'a pas été changé.",
  'groups.liveBetNotification': '{{username}} a parié sur « {{event}} »',
  'groups.actionEvent': 'Événement',
  'refonteV2.ligue.actionDefiAide': 'Mise, et invite la ligue à te répondre',
  'refonteV2.ligue.actionEvenementAide': 'Partage un événement avec la ligue',
  'groups.deleteMessageText': 'Il sera effacé pour toute la ligue.',
  'groups.chatEmptyTitle': 'Aucun message',
  'groups.chatEmptyText': 'Écris le premier, ou partage un événement avec la ligue.',
  'groups.chatGoneTitle': 'Ligue indisponible',
  'groups.chatGoneText': "Cette ligue a été supprimée, ou tu n'en fais plus partie.",
  'ligueReglages.defiEchec.sansReponse':
    "Ton pari est sans réponse : il est peut-être en jeu. Renvoie le même défi, ta mise ne sera prélevée qu'une fois.",
  'groupChatSearch.title': 'Rechercher',
  'groupChatSearch.placeholder': 'Chercher un message',
  'groupChatSearch.errorTitle': 'Messages indisponibles',
  'groupChatSearch.errorHint': 'Réessaie dans un instant.',
  'groupSharedMedia.title': 'Photos partagées',
  'groupSharedMedia.count_one': '{{count}} photo',
  'groupSharedMedia.count_other': '{{count}} photos',
  'groupSharedMedia.emptyTitle': 'Aucune photo',
  'groupSharedMedia.emptyText': 'Les photos envoyées dans la ligue se retrouvent ici.',
  'groupSharedMedia.errorTitle': 'Photos indisponibles',
  'groupSharedMedia.errorHint': 'Réessaie dans un instant.',
  'groupStarred.title': 'Messages étoilés',
  'chat.bulle.toi': 'Toi',
  'groups.settingsA11y': 'Réglages de la ligue',
  'refonte.ligue.ouvrirLigueA11y': '{{nom}}. Ouvrir la ligue',
  'groups.joinWithCodeAction': 'Rejoindre une ligue',
} as const;
