import { DAY } from '../base/clock.ts';
import type { Bet } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { isLive } from '../betting/stakeRules.ts';
import { cardOf } from '../members/memberRecords.ts';
import { type League, type Seat, standingBets } from './league.ts';
import { rankingView } from './rights.ts';

const PERIOD_DAYS = new Map([
  ['weekly', 7],
  ['monthly', 30],
]);

const ROWS_SHOWN = { ALL: undefined, TOP_3: 3, HIDDEN: 0 };

export const isSettled = ({ status }: Bet) => status === 'WON' || status === 'LOST';

export const profitOf = ({ winAmount = 0, refunded, amount }: Bet) => winAmount + refunded - amount;

export function bettorCard(world: World, userId: string) {
  const card = cardOf(world, userId);
  return { userId, username: card?.username ?? '', avatarUrl: card?.avatarUrl ?? null };
}

export function standingOf(world: World, league: League, userId: string, since = 0) {
  const own = standingBets(league).filter(({ memberId }) => memberId === userId);
  const settled = own.filter((bet) => isSettled(bet) && (bet.resolvedAt ?? 0) >= since);
  return {
    ...bettorCard(world, userId),
    profit: settled.reduce((sum, bet) => sum + profitOf(bet), 0),
    totalWins: settled.filter(({ status }) => status === 'WON').length,
    totalBets: settled.length,
    openBetsCount: own.filter(isLive).length,
  };
}

export function leaderboardRecord(world: World, league: League, seat: Seat, period = 'all_time') {
  const days = PERIOD_DAYS.get(period);
  const rows = league.seats
    .map(({ memberId }) => standingOf(world, league, memberId, days && world.clock.now() - days * DAY))
    .sort((one, other) => other.profit - one.profit || other.totalWins - one.totalWins)
    .map((row, place) => ({ ...row, rank: place + 1 }));
  const visibility = rankingView(league, seat);
  const own = rows.find(({ userId }) => userId === seat.memberId);
  return {
    leaderboard: rows.slice(0, ROWS_SHOWN[visibility]),
    myPosition: visibility === 'HIDDEN' ? null : { rank: own?.rank, stats: own },
    period,
    memberCount: rows.length,
    visibility,
    hasSettledBets: rows.some(({ totalBets }) => totalBets > 0),
  };
}
