import { Hono } from 'hono';
import { DAY, HOUR } from '../base/clock.ts';
import { signedIn } from '../base/requests.ts';
import type { SandboxEvent } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { cardOf } from '../members/memberRecords.ts';
import { isNamedTo } from '../settings/privacy.ts';
import { oddsRecord, stakesByOutcome } from './eventRecords.ts';
import { findEvent } from './eventRoutes.ts';
import { countOr } from './eventSearch.ts';

const WINDOWS: Record<string, number> = {
  '1h': HOUR,
  '24h': DAY,
  '7d': 7 * DAY,
  '30d': 30 * DAY,
  '90d': 90 * DAY,
  '1y': 365 * DAY,
};
const POINTS = 24;

/** The market as it stood at a moment, worked out from the bets placed until then. */
function snapshot(world: World, event: SandboxEvent, at: number) {
  const bets = world.market.betsOn(event.id).filter(({ createdAt }) => createdAt <= at);
  const byOutcome = stakesByOutcome(event, bets);
  const total = byOutcome.reduce((sum, { totalAmount }) => sum + totalAmount, 0);
  const [a, b] = byOutcome;
  const percentA = total && a ? Math.round((a.totalAmount * 1000) / total) / 10 : 50;
  const sides = event.outcomes.length === 2 && {
    percentA,
    percentB: Math.round((100 - percentA) * 10) / 10,
    betCountA: a?.betCount,
    betCountB: b?.betCount,
  };
  return { capturedAt: new Date(at).toISOString(), totalAmount: total, byOutcome, ...sides };
}

/** Evenly spread moments of a window, none before the event opened or after its bets closed. */
function snapshots(world: World, event: SandboxEvent, from: number, count = POINTS) {
  const start = Math.max(from, event.opensAt);
  const end = Math.min(world.clock.now(), event.bettingClosesAt);
  const moments = Array.from({ length: count }, (_, index) => start + ((end - start) * (index + 1)) / count);
  return end > start ? moments.map((at) => snapshot(world, event, at)) : [];
}

function marketState(world: World, event: SandboxEvent) {
  const [a, b] = stakesByOutcome(event, world.market.betsOn(event.id));
  const total = (a?.totalAmount ?? 0) + (b?.totalAmount ?? 0);
  const tension = total && event.outcomes.length === 2 ? Math.abs(2 * ((a?.totalAmount ?? 0) / total) - 1) : 0;
  const left = event.bettingClosesAt - world.clock.now();
  const phase = left < HOUR / 4 ? 'FINAL' : left < HOUR ? 'CLOSING' : left < DAY ? 'ACTIVE' : 'OPEN';
  const colours = [
    { status: 'RED', when: phase === 'FINAL' || tension >= 0.6 },
    { status: 'ORANGE', when: phase === 'CLOSING' || tension >= 0.4 },
    { status: 'YELLOW', when: phase === 'ACTIVE' || tension >= 0.2 },
  ];
  const majority = (a?.totalAmount ?? 0) >= (b?.totalAmount ?? 0) ? a : b;
  return {
    status: colours.find(({ when }) => when)?.status ?? 'GREEN',
    phase,
    tensionRatio: tension,
    majorityIssue: majority?.code,
    regulatorActive: event.outcomes.length === 2,
  };
}

export function marketRoutes(world: World) {
  const routes = new Hono();
  const read = (name: string, answer: (event: SandboxEvent, query: Record<string, string | undefined>) => object) =>
    routes.get(`/events/:id/${name}`, (c) => {
      signedIn(world, c);
      return c.json(answer(findEvent(world, c.req.param('id')), c.req.query()));
    });

  read('market-state', (event) => marketState(world, event));

  read('snapshots', (event, { period = '24h' }) => {
    const from = world.clock.now() - (WINDOWS[period.toLowerCase()] ?? DAY);
    const before = event.opensAt < from ? snapshot(world, event, from).byOutcome : [];
    const taken = snapshots(world, event, from);
    return world.oneForm<object>(taken, { snapshots: taken, baselineByOutcome: before });
  });

  read('odds-history', (event, { limit }) => ({
    snapshots: snapshots(world, event, event.opensAt, countOr(limit, 50) || 1),
  }));

  read('market-data', (event) => oddsRecord(world, event));

  read('market-depth', (event) => {
    const waiting = world.market.betsOn(event.id).filter((bet) => bet.waiting > 0);
    return {
      byOutcome: event.outcomes.map(({ code }) => {
        const queue = waiting.filter(({ issue }) => issue === code);
        return { code, waitingAmount: queue.reduce((sum, bet) => sum + bet.waiting, 0), betCount: queue.length };
      }),
    };
  });

  read('top-contributors', (event, { limit }) => {
    const bets = world.market.betsOn(event.id).filter((bet) => isNamedTo(world, undefined, bet));
    const data = [...new Set(bets.map(({ memberId }) => memberId))].map((id) => {
      const theirs = bets.filter(({ memberId }) => memberId === id);
      return {
        user: cardOf(world, id),
        issue: theirs[0]?.issue,
        totalAmount: theirs.reduce((sum, { amount }) => sum + amount, 0),
      };
    });
    return { data: data.sort((one, other) => other.totalAmount - one.totalAmount).slice(0, countOr(limit, 5)) };
  });

  return routes;
}
