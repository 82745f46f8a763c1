export default {
  'addFriend.scanCode': 'Scanner un code',
  'social.nouveau': 'Nouveau',
  'social.scene.feed': 'Fil',
  'social.scene.discussions': 'Discussions',
  'social.scene.challenges': 'Défis',
  'social.scene.decouvrir': 'Découvrir',
  'social.search.feed': 'Chercher dans le fil',
  'social.search.discussions': 'Chercher une discussion',
  'social.search.decouvrir': 'Chercher un joueur',
} as const;
