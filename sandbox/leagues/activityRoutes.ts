import { type Context, Hono } from 'hono';
import type { SandboxEvent } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { countOr, isOpen } from '../events/eventSearch.ts';
import { betsOn, leagueBetRecord, leagueEventRecord, movementsOf } from './activityRecords.ts';
import { type League, standingBets } from './league.ts';
import { eventsOpenTo } from './leagueBets.ts';
import { openLeague } from './leagues.ts';
import { shownOn } from './rights.ts';

function offsetPage<Item>(c: Context, items: Item[]) {
  const offset = Math.max(0, Number(c.req.query('offset')) || 0);
  return { data: items.slice(offset, offset + countOr(c.req.query('limit'), 20)), meta: { total: items.length } };
}

function cursorPage<Item>(c: Context, name: string, items: Item[], size: number) {
  const start = Math.max(0, Number(c.req.query(`${name}Cursor`)) || 0);
  const end = start + countOr(c.req.query(`${name}Limit`), size);
  return { items: items.slice(start, end), cursor: end < items.length ? String(end) : null };
}

export function activityRoutes(world: World) {
  const routes = new Hono().basePath('/groups/:id');

  /** Where amounts are hidden the order must not tell them: the bets are counted instead. */
  function weightOf(league: League, event: SandboxEvent, order: string | undefined) {
    const bets = betsOn(league, event);
    if (order === 'closingSoon') return isOpen(world, event) ? -event.bettingClosesAt : -Number.MAX_SAFE_INTEGER;
    if (order !== 'mostStaked') return bets.at(-1)?.createdAt ?? 0;
    return shownOn(league, event).amount ? bets.reduce((sum, { amount }) => sum + amount, 0) : bets.length;
  }

  const sorted = (league: League, events: SandboxEvent[], order?: string) =>
    events
      .map((event) => ({ event, weight: weightOf(league, event, order) }))
      .sort((one, other) => other.weight - one.weight)
      .map(({ event }) => event);

  routes.get('/events', (c) => {
    const { member, league } = openLeague(world, c);
    const events = sorted(league, eventsOpenTo(world, league));
    return c.json({ data: events.map((event) => leagueEventRecord(world, league, event, member.id)) });
  });

  routes.get('/bets', (c) => {
    const { member, league } = openLeague(world, c);
    const bets = standingBets(league).map((bet) => leagueBetRecord(world, league, bet, member.id));
    return c.json(offsetPage(c, bets.reverse()));
  });

  routes.get('/activity', (c) => {
    const { member, league } = openLeague(world, c);
    return c.json(offsetPage(c, movementsOf(world, league, member.id)));
  });

  routes.get('/activity-overview', (c) => {
    const { member, league } = openLeague(world, c);
    const staked = world.events.filter((event) => betsOn(league, event).length > 0);
    const events = cursorPage(c, 'events', sorted(league, staked, c.req.query('eventsSort')), 5);
    const movements = cursorPage(c, 'movements', movementsOf(world, league, member.id), 20);
    return c.json({
      events: events.items.map((event) => leagueEventRecord(world, league, event, member.id)),
      eventsCursor: events.cursor,
      movements: movements.items,
      movementsCursor: movements.cursor,
    });
  });

  return routes;
}
