import type fr from '#/i18n/fr/betRefusals';

export default {
  'bets.cancelIrrevocableMarket': "Bets on this event can't be cancelled.",
  'challenge.binaryOnly': 'You can only challenge someone on an event with two outcomes.',
  'challenge.refusedBettingClosed': 'Betting is closed. Nothing was taken.',
  'challenge.refusedChallengerBalance':
    "The other player doesn't have enough ZUV left for this challenge. Nothing was taken.",
  'challenge.refusedInsufficientBalance': "You don't have enough ZUV for this stake.",
  'challenge.refusedNotPending': 'This challenge is no longer waiting for an answer. Nothing was taken.',
  'errors.legacyBetMultiOutcome': 'Update the app to bet on this event. Nothing was taken.',
  'groups.betBinaryOnly': 'Leagues only bet on events with two outcomes.',
  'groups.betRefusedAboveMax': "Your stake is above this league's maximum. Choose a smaller one.",
  'groups.betRefusedBelowMin': "Your stake is below this league's minimum. Nothing was taken.",
  'groups.betRefusedCategory': "This league doesn't bet on this category. Nothing was taken.",
  'groups.betRefusedInactive': 'This league is paused. Nothing was taken.',
  'groups.betRefusedMinMembers': "This league doesn't have enough members to bet yet. Nothing was taken.",
  'groups.betRefusedNotMember': 'You have to be a member of this league to bet in it. Nothing was taken.',
  'wall.createOnlyBinary': 'A klash needs an event with two outcomes.',
} satisfies Record<keyof typeof fr, string>;
