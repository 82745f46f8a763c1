import type fr from '#/i18n/fr/leagues';

export default {
  'ligueReglages.refus.titre': 'League setting',
  'ligueReglages.refus.invitation.OWNER': 'In this league, only the owner can invite.',
  'ligueReglages.refus.invitation.ADMINS': 'In this league, only the owner and the admins can invite.',
  'ligueReglages.refus.invitation.MEMBERS': 'You need to be a member of this league to invite.',
  'ligueReglages.refus.defi.OWNER': 'In this league, only the owner can start a challenge.',
  'ligueReglages.refus.defi.ADMINS': 'In this league, only the owner and the admins can start a challenge.',
  'ligueReglages.refus.defi.MEMBERS': 'You need to be a member of this league to start a challenge.',
  'ligueReglages.refus.proprietaire': "Only the league's owner can change this setting.",
  'ligueReglages.refus.pariPlace': "Your bet is in play, but the challenge wasn't posted. {{raison}}",
  'ligueReglages.defiEchec.nonVerifie': "The league's rules couldn't be checked. Nothing was taken.",
  'ligueReglages.defiEchec.carteNonPubliee': "Your bet is in play, but the challenge didn't reach the chat.",
  'groups.deleteGroupOpenBets_one': "{{count}} bet is still in play. You can delete the league once it's settled.",
  'groups.deleteGroupOpenBets_other':
    "{{count}} bets are still in play. You can delete the league once they're settled.",
  'groups.deleteGroupOpenBetsUnknown': "Some bets are still in play. You can delete the league once they're settled.",
} satisfies Record<keyof typeof fr, string>;
