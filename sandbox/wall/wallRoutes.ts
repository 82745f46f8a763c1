import { type Context, Hono } from 'hono';
import { purse } from '../base/ledger.ts';
import { notFound } from '../base/refusal.ts';
import { bodyOf, signedIn, text } from '../base/requests.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { findEvent } from '../events/eventRoutes.ts';
import { countOr } from '../events/eventSearch.ts';
import { recordDeed } from '../progression/deeds.ts';
import { klashDetail, klashRecord } from './klashRecords.ts';
import { type SandboxKlash, wallIn } from './klashs.ts';
import { searchWall, wallOfEvent } from './wallSearch.ts';

const LONGEST_TAUNT = 100;

function found(klash: SandboxKlash | undefined) {
  if (!klash) throw notFound('Ce klash est introuvable.');
  return klash;
}

export function wallRoutes(world: World) {
  const wall = wallIn(world);
  const routes = new Hono();
  const named = (c: Context) => found(wall.find(c.req.param('id')));
  const newBalance = ({ id }: Member) => world.ledger.balance(purse(id));

  function page(c: Context, viewer: Member, klashs: SandboxKlash[]) {
    const from = countOr(c.req.query('cursor'), 0, klashs.length);
    const to = from + countOr(c.req.query('limit'), 20);
    const hasMore = to < klashs.length;
    const items = klashs.slice(from, to).map((klash) => klashRecord(world, viewer, klash));
    return c.json({ items, nextCursor: hasMore ? String(to) : null, hasMore, total: klashs.length });
  }

  routes.get('/wall', (c) => {
    const viewer = signedIn(world, c);
    return page(c, viewer, searchWall(world, viewer, c.req.query()));
  });

  routes.get('/events/:id/wall', (c) =>
    page(c, signedIn(world, c), wallOfEvent(world, findEvent(world, c.req.param('id')).id)),
  );

  routes.get('/wall/code/:code', (c) => {
    const viewer = signedIn(world, c);
    const klash = found(wall.all.find(({ code }) => code === c.req.param('code').toUpperCase()));
    return c.json(klashRecord(world, viewer, klash));
  });

  routes.get('/wall/:id', (c) => c.json(klashDetail(world, signedIn(world, c), named(c))));

  routes.post('/wall', async (c) => {
    const member = signedIn(world, c);
    const { eventId, issue, amount, isAnonymous, taunt, rangeMin, rangeMax } = await bodyOf(c);
    const klash = wall.post(member, findEvent(world, text(eventId)), {
      issue: text(issue),
      amount: Number(amount),
      isAnonymous: isAnonymous === true,
      taunt: text(taunt).slice(0, LONGEST_TAUNT) || undefined,
      range: (rangeMin ?? rangeMax) == null ? undefined : { min: Number(rangeMin), max: Number(rangeMax) },
    });
    recordDeed(world, member.id, 'klash');
    return c.json({ wallBet: klashRecord(world, member, klash), newBalance: newBalance(member) }, 201);
  });

  routes.post('/wall/:id/accept', async (c) => {
    const member = signedIn(world, c);
    const { amount } = await bodyOf(c);
    const klash = named(c);
    const { takerBet } = wall.take(member, klash, Number(amount));
    return c.json({
      wallBetId: klash.id,
      matchedAmount: takerBet.amount,
      acceptorBetId: takerBet.id,
      remaining: klash.remaining,
      status: klash.status,
      newBalance: newBalance(member),
    });
  });

  routes.delete('/wall/:id', (c) => {
    const member = signedIn(world, c);
    const klash = named(c);
    wall.cancel(member, klash);
    const wallBet = klashRecord(world, member, klash);
    return c.json({ wallBet, refundedAmount: klash.remaining, newBalance: newBalance(member) });
  });

  return routes;
}
