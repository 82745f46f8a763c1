import type { Bet, Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { isLive } from '../betting/stakeRules.ts';
import { challengesIn } from '../challenges/challenges.ts';
import { findEvent } from '../events/eventRoutes.ts';
import { wallIn } from '../wall/klashs.ts';

/** What a member has in play. A bet is free while nobody stands against it and it can still be taken back. */
export function openStakesOf(world: World, member: Member) {
  const isFree = (bet: Bet) => {
    const { isOpen, isIrrevocable } = world.market.cancelTerms(findEvent(world, bet.eventId), bet);
    return bet.waiting === bet.amount && isOpen && !isIrrevocable;
  };
  const bets = world.market.betsOf(member.id).filter((bet) => isLive(bet) && bet.origin !== 'CHALLENGE');
  const challenges = challengesIn(world).of(member);
  return {
    freeBets: bets.filter(isFree),
    boundBets: bets.filter((bet) => !isFree(bet)),
    klashs: wallIn(world).openOf(member.id),
    offeredChallenges: challenges.filter(({ status, fromId }) => status === 'PENDING' && fromId === member.id),
    runningChallenges: challenges.filter(({ status, resolvedAt }) => status === 'ACCEPTED' && !resolvedAt),
  };
}

/** Takes back whatever binds nobody else, and says how that went. */
export function withdrawStakes(world: World, member: Member) {
  const { freeBets, boundBets, klashs, offeredChallenges, runningChallenges } = openStakesOf(world, member);
  for (const challenge of offeredChallenges) challengesIn(world).cancel(challenge);
  for (const klash of klashs) wallIn(world).cancel(member, klash);
  const refunds = [
    ...klashs.map(({ remaining }) => remaining),
    ...freeBets.map((bet) => world.market.cancel(findEvent(world, bet.eventId), bet).refunded),
  ];
  return {
    refundedBetCount: refunds.length,
    refundedAmount: refunds.reduce((sum, amount) => sum + amount, 0),
    skippedBetCount: boundBets.length + runningChallenges.length,
  };
}
