import { type Context, Hono } from 'hono';
import { notFound } from '../base/refusal.ts';
import { signedIn } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { publicTalk } from '../eventChat/talk.ts';
import { cardOf } from '../members/memberRecords.ts';
import { isNamedTo } from '../settings/privacy.ts';
import { eventRecord, publicEventRecord, servedOdds } from './eventRecords.ts';
import { countOr, hasStarted, searchEvents } from './eventSearch.ts';
import { THEMATICS } from './thematics.ts';

/** Clients say which optional features they know; an older one never gets an event that it can't draw. */
const knowsManyOutcomes = (c: Context) =>
  (c.req.header('x-client-capabilities') ?? '').split(',').some((name) => name.trim() === 'multi_outcome');

export function findEvent(world: World, id: string | undefined) {
  const event = world.events.find((one) => one.id === id);
  if (!event || !hasStarted(world, event)) throw notFound('Cet événement est introuvable.');
  return event;
}

export function eventRoutes(world: World) {
  const routes = new Hono();

  routes.get('/events/public', (c) => {
    const { featured, thematics, limit } = c.req.query();
    const found = searchEvents(world, { status: 'OPEN', sortBy: 'popularity', featured, thematics }, false);
    return c.json({ data: found.slice(0, countOr(limit, 12, 20)).map((event) => publicEventRecord(world, event)) });
  });

  routes.get('/events/:id/chat/public-messages', (c) => {
    const event = findEvent(world, c.req.param('id'));
    return c.json(publicTalk(world, event).slice(0, countOr(c.req.query('limit'), 2, 10)));
  });

  routes.get('/events/categories', (c) => {
    signedIn(world, c);
    const { format, status } = c.req.query();
    if (format !== 'v2') return c.json(THEMATICS.map(({ labelFr }) => labelFr));
    const counted = searchEvents(world, { status }, knowsManyOutcomes(c));
    const data = THEMATICS.map(({ key, labelFr, labelEn }) => {
      return { key, labelFr, labelEn, count: counted.filter(({ thematic }) => thematic === key).length };
    });
    return c.json({ data });
  });

  routes.get('/events/trending', (c) => {
    signedIn(world, c);
    const since = world.clock.now() - countOr(c.req.query('hours'), 6) * 3_600_000;
    const data = searchEvents(world, { status: 'OPEN' }, knowsManyOutcomes(c))
      .map(({ id }) => {
        return { id, betCount: world.market.betsOn(id).filter(({ createdAt }) => createdAt >= since).length };
      })
      .sort((one, other) => other.betCount - one.betCount);
    return c.json({ data: data.slice(0, 20) });
  });

  routes.get('/events', (c) => {
    const member = signedIn(world, c);
    const { limit, offset, ...query } = c.req.query();
    const found = searchEvents(world, query, knowsManyOutcomes(c));
    const from = countOr(offset, 0, Number.MAX_SAFE_INTEGER);
    const page = found.slice(from, from + countOr(limit, 10));
    const events = page.map((event) => eventRecord(world, event, member));
    const total = found.length;
    return c.json(world.oneForm<object>({ events, total }, { data: events, meta: { total } }));
  });

  routes.get('/events/:id', (c) => {
    const member = signedIn(world, c);
    return c.json(eventRecord(world, findEvent(world, c.req.param('id')), member));
  });

  routes.get('/events/:id/odds', (c) => {
    signedIn(world, c);
    return c.json(servedOdds(world, findEvent(world, c.req.param('id'))));
  });

  /** Newest first; the cursor is the last bet seen. */
  routes.get('/events/:id/bets', (c) => {
    const viewer = signedIn(world, c);
    const bets = world.market.betsOn(findEvent(world, c.req.param('id')).id).toReversed();
    const { cursor, limit } = c.req.query();
    const from = cursor ? bets.findIndex(({ id }) => id === cursor) + 1 : 0;
    const page = bets.slice(from, from + countOr(limit, 10));
    const hasMore = from + page.length < bets.length;
    return c.json({
      items: page.map((bet) => {
        const { id, issue, amount, createdAt, memberId } = bet;
        const user = isNamedTo(world, viewer, bet) ? cardOf(world, memberId) : null;
        return { id, issue, amount, createdAt: new Date(createdAt).toISOString(), user };
      }),
      nextCursor: hasMore ? page.at(-1)?.id : null,
      hasMore,
    });
  });

  return routes;
}
