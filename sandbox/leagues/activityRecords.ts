import type { Bet, SandboxEvent } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { iso } from '../chat/chatRecords.ts';
import { eventRecord, stakesByOutcome } from '../events/eventRecords.ts';
import { findEvent } from '../events/eventRoutes.ts';
import { type League, standingBets } from './league.ts';
import { shownOf, shownOn } from './rights.ts';
import { bettorCard, isSettled, profitOf } from './standings.ts';

export const labelOf = ({ outcomes }: SandboxEvent, issue: string | undefined) =>
  outcomes.find(({ code }) => code === issue)?.label;

export const betsOn = (league: League, { id }: SandboxEvent) =>
  standingBets(league).filter(({ eventId }) => eventId === id);

/** Without what the league hides from this viewer. */
export function leagueBetRecord(world: World, league: League, bet: Bet, viewerId: string) {
  const event = findEvent(world, bet.eventId);
  const shown = shownOf(league, event, bet, viewerId);
  return {
    eventId: event.id,
    eventTitle: event.title,
    issue: bet.issue,
    issueLabel: labelOf(event, bet.issue),
    ...(shown.name && bettorCard(world, bet.memberId)),
    ...(shown.amount && { amount: bet.amount, profit: isSettled(bet) ? profitOf(bet) : undefined }),
  };
}

/** Newest first. */
export const movementsOf = (world: World, league: League, viewerId: string) =>
  standingBets(league)
    .flatMap((bet) => [
      { bet, type: 'BET_PLACED', at: bet.createdAt },
      ...(isSettled(bet) ? [{ bet, type: `BET_${bet.status}`, at: bet.resolvedAt ?? 0 }] : []),
    ])
    .sort((one, other) => other.at - one.at)
    .map(({ bet, type, at }) => ({
      ...leagueBetRecord(world, league, bet, viewerId),
      id: `${type}-${bet.id}`,
      type,
      createdAt: iso(at),
    }));

export function leagueEventRecord(world: World, league: League, event: SandboxEvent, viewerId: string) {
  const bets = betsOn(league, event);
  const [a, b] = stakesByOutcome(event, bets);
  const [amountA, amountB] = [a?.totalAmount ?? 0, b?.totalAmount ?? 0];
  const amounts = shownOn(league, event).amount
    ? { amountA, amountB, totalAmount: amountA + amountB }
    : { amountA: null, amountB: null, totalAmount: null };
  const record = eventRecord(world, event);
  return {
    ...record,
    event: record,
    closesAt: record.bettingClosesAt,
    groupStats: {
      ...amounts,
      countA: a?.betCount,
      countB: b?.betCount,
      totalBets: bets.length,
      uniqueBettors: new Set(bets.map(({ memberId }) => memberId)).size,
    },
    recentBettors: bets
      .filter((bet) => shownOf(league, event, bet, viewerId).name)
      .slice(-6)
      .reverse()
      .map(({ memberId, issue }) => ({ ...bettorCard(world, memberId), side: issue })),
  };
}
