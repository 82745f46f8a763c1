import type fr from '#/i18n/fr/betRefusals';

export default {
  'bets.cancelIrrevocableMarket': "Bets on this event can't be cancelled.",
  'challenge.binaryOnly': 'You can only challenge someone on an event with two outcomes.',
  'challenge.refusedBettingClosed': 'Betting is closed. No ZUV were taken.',
  'challenge.refusedChallengerBalance':
    "The other player doesn't have enough ZUV left for this challenge. No ZUV were taken.",
  'challenge.refusedInsufficientBalance': "You don't have enough ZUV for this stake. No ZUV were taken.",
  'challenge.refusedNotPending': 'This challenge is no longer waiting for an answer. No ZUV were taken.',
  'errors.legacyBetMultiOutcome': 'Update the app to bet on this event. No ZUV were taken.',
  'groups.betBinaryOnly': 'Leagues only bet on events with two outcomes.',
  'groups.betRefusedAboveMax': "Your stake is above this league's maximum. No ZUV were taken.",
  'groups.betRefusedBelowMin': "Your stake is below this league's minimum. No ZUV were taken.",
  'groups.betRefusedCategory': "This league doesn't bet on this category. No ZUV were taken.",
  'groups.betRefusedInactive': "This league isn't taking bets right now. No ZUV were taken.",
  'groups.betRefusedMinMembers': "This league doesn't have enough members to bet yet. No ZUV were taken.",
  'groups.betRefusedNotMember': 'You have to be a member of this league to bet in it. No ZUV were taken.',
  'wall.createOnlyBinary': 'A klash needs an event with two outcomes.',
} satisfies Record<keyof typeof fr, string>;
