import { Hono } from 'hono';
import { DAY } from '../base/clock.ts';
import { signedIn } from '../base/requests.ts';
import type { Bet, Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { challengesIn } from '../challenges/challenges.ts';

const DAYS = new Map([
  ['year', 365],
  ['month', 30],
]);

const total = (bets: Bet[], amountOf: (bet: Bet) => number) => bets.reduce((sum, bet) => sum + amountOf(bet), 0);
/** What was given back before the result was never at stake. */
const stakeOf = ({ amount, refunded }: Bet) => amount - refunded;
const netOf = (bet: Bet) => (bet.winAmount ?? 0) - stakeOf(bet);

function challengeSummary(world: World, member: Member, since: number) {
  const all = challengesIn(world)
    .of(member)
    .filter(({ resolvedAt, createdAt }) => (resolvedAt ?? createdAt) >= since);
  return {
    wonBets: all.filter(({ winnerId }) => winnerId === member.id).length,
    lostBets: all.filter(({ winnerId }) => winnerId && winnerId !== member.id).length,
    unanswered: all.filter(({ status }) => status !== 'PENDING' && status !== 'ACCEPTED').length,
    refundedBets: all.filter(({ status, resolvedAt, winnerId }) => status === 'ACCEPTED' && resolvedAt && !winnerId)
      .length,
  };
}

function statisticsOf(world: World, member: Member, since: number) {
  const bets = world.market.betsOf(member.id).filter(({ resolvedAt, createdAt }) => (resolvedAt ?? createdAt) >= since);
  const settled = bets.filter(({ status }) => status === 'WON' || status === 'LOST');
  const context = (origin: Bet['origin']) => ({
    settledStake: total(
      settled.filter((bet) => bet.origin === origin),
      stakeOf,
    ),
  });
  const byThematic = Map.groupBy(bets, ({ eventId }) => world.events.find(({ id }) => id === eventId)?.thematic);
  return {
    netProfit: total(settled, netOf),
    byContext: {
      events: context(undefined),
      wall: context('WALL'),
      challenges: context('CHALLENGE'),
      leagues: context('GROUP'),
    },
    byCategory: [...byThematic].map(([thematic, { length }]) => ({ thematic, totalBets: length })),
    challenges: challengeSummary(world, member, since),
  };
}

export const statisticsRoutes = (world: World) =>
  new Hono().get('/statistics', (c) => {
    const days = DAYS.get(c.req.query('period') ?? '');
    return c.json(statisticsOf(world, signedIn(world, c), days ? world.clock.now() - days * DAY : 0));
  });
