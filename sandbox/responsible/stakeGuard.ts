import type { World } from '../base/world.ts';
import { refuse } from '../betting/betRefusals.ts';
import { endOf, lossOfToday, restraintsOf } from './restraints.ts';

/** Why a member's own pause, exclusion or limits forbid this stake, if they do. */
export function restraintOn(world: World, memberId: string, amount: number) {
  const { exclusion, limits } = restraintsOf(world, memberId);
  const { maxBetAmount, dailyLossLimit } = limits;
  if (exclusion) {
    const code = exclusion.kind === 'PAUSE' ? 'account_paused' : 'account_self_excluded';
    return refuse(code, { excludedUntil: endOf(exclusion) });
  }
  if (maxBetAmount && amount > maxBetAmount) return refuse('bet_exceeds_max_amount');
  if (dailyLossLimit && lossOfToday(world, memberId) + amount > dailyLossLimit)
    return refuse('daily_loss_limit_reached');
}

/** Every stake passes here before it leaves a purse: a bet, a klash, a take, a challenge, a league bet. */
export function refuseIfRestrained(world: World, memberId: string, amount: number) {
  const refusal = restraintOn(world, memberId, amount);
  if (refusal) throw refusal;
}
