import { codeErreurApi } from '#/core/api/apiErrors';

const KEYS = {
  done_before: 'common.doneBefore',
  challenge_unsupported_multi_outcome: 'challenge.binaryOnly',
  group_bet_unsupported_multi_outcome: 'groups.betBinaryOnly',
  wall_event_not_binary: 'wall.createOnlyBinary',
  legacy_bet_unsupported_multi_outcome: 'errors.legacyBetMultiOutcome',
  bet_irrevocable_market: 'bets.cancelIrrevocableMarket',
  group_bet_not_member: 'groups.betRefusedNotMember',
  group_inactive: 'groups.betRefusedInactive',
  group_bet_min_members: 'groups.betRefusedMinMembers',
  group_bet_amount_below_min: 'groups.betRefusedBelowMin',
  group_bet_amount_above_max: 'groups.betRefusedAboveMax',
  group_bet_category_not_allowed: 'groups.betRefusedCategory',
  challenge_insufficient_balance: 'challenge.refusedInsufficientBalance',
  challenge_challenger_insufficient_balance: 'challenge.refusedChallengerBalance',
  challenge_not_pending: 'challenge.refusedNotPending',
  challenge_betting_closed: 'challenge.refusedBettingClosed',
} as const;

type Code = keyof typeof KEYS;

/** The text for a refusal that has one of its own. */
export const cleRefusDepuisCode = (code: string | null | undefined) =>
  code && Object.hasOwn(KEYS, code) ? KEYS[code as Code] : null;

export const cleRefusMultiIssues = (failure: unknown) => cleRefusDepuisCode(codeErreurApi(failure));
