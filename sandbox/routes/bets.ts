import { Hono } from 'hono';
import { isLive } from '../market.ts';
import { betRecord, myBetsOnEvent } from '../records/bets.ts';
import { cardOf } from '../records/members.ts';
import { notFound } from '../refusal.ts';
import { bodyOf, signedIn, text } from '../requests.ts';
import type { Pot } from '../world/types.ts';
import type { World } from '../world/world.ts';
import { findEvent } from './events.ts';

const ACCEPTANCES = ['ALWAYS', 'IF_NEEDED', 'NEVER'] as const;

export function betRoutes(world: World) {
  const { market } = world;
  const routes = new Hono();

  routes.post('/bets/cascade', async (c) => {
    const member = signedIn(world, c);
    const { eventId, issue, amount, acceptPool, minPoolOdds } = await bodyOf(c);
    const bet = market.place(member, findEvent(world, text(eventId)), {
      issue: text(issue),
      amount: Number(amount),
      acceptPool: ACCEPTANCES.find((one) => one === acceptPool),
      minPoolOdds: Number(minPoolOdds ?? 0),
    });
    const record = betRecord(world, bet);
    const opponents = (kind: Pot['kind']) =>
      market
        .potsOn(bet.eventId)
        .filter((pot) => pot.kind === kind && pot.parts[0]?.bet === bet)
        .map(({ parts }) => ({ opponentUsername: cardOf(world, parts[1]?.bet.memberId ?? '')?.username }));
    return c.json({
      betId: bet.id,
      totalMatched: record.amountP2PIntra + record.amountP2PCascade,
      totalPool: record.amountPool,
      totalQueued: record.amountQueued,
      breakdown: { p2pIntraTier: opponents('duel'), p2pCascade: opponents('cascade') },
    });
  });

  /** The open bets, as the app asks for them at every start; the settled ones come with their screen. */
  routes.get('/bets', (c) => {
    const wanted = c.req.query('status')?.split(',');
    const bets = market
      .betsOf(signedIn(world, c).id)
      .filter((bet) => (wanted ? wanted.includes(bet.status) : isLive(bet)));
    return c.json({ data: bets.toReversed().map((bet) => betRecord(world, bet, { withEvent: true })) });
  });

  routes.get('/bets/my/event/:id', (c) => c.json(myBetsOnEvent(world, signedIn(world, c), c.req.param('id'))));

  routes.get('/bets/:id', (c) => {
    const bet = market.betsOf(signedIn(world, c).id).find(({ id }) => id === c.req.param('id'));
    if (!bet) throw notFound('Ce pari est introuvable.');
    return c.json(betRecord(world, bet, { withEvent: true }));
  });

  return routes;
}
