import type fr from '#/i18n/fr/challenges';

export default {
  'bubble.event.challenge.acceptTitle': 'Accept the challenge',
  'bubble.event.challenge.balanceAfter': "You'll have {{amount}} ZUV left.",
  'bubble.event.challenge.confirmBet': 'Bet {{montant}}',
  'challenge.acceptError': "The challenge wasn't accepted. Nothing was taken.",
  'challenge.acceptOffline': 'You need a connection to accept a challenge.',
  'challenge.acceptUnknown': 'No answer. Try again: nothing will be taken twice.',
  'challenge.acceptedToast': 'Challenge accepted',
  'challenge.declineError': "Your answer wasn't sent. Try again.",
  'challenge.declinedToast': 'Challenge declined',
  'challenge.withdraw.body': 'It can no longer be accepted once withdrawn.',
  'challenge.withdraw.confirm': 'Withdraw',
  'challenge.withdraw.done': 'Challenge withdrawn',
  'challenge.withdraw.failed': "Your challenge couldn't be withdrawn.",
  'challenge.withdraw.keep': 'Keep',
  'challenge.withdraw.title': 'Withdraw this challenge?',
  'refonteV2.accueil.expireDans': 'Expires in {{duree}}',
  'refonteV2.defis.memeMise': '{{nom}} bets the same on “{{issue}}”.',
  'refonteV2.mesParis.auMoins': 'at least {{montant}}',
} satisfies Record<keyof typeof fr, string>;
