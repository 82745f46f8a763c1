import { type Context, Hono } from 'hono';
import { HOUR } from '../base/clock.ts';
import { purse } from '../base/ledger.ts';
import { notFound, Refusal } from '../base/refusal.ts';
import { bodyOf, signedIn, text } from '../base/requests.ts';
import type { Pot } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { findEvent } from '../events/eventRoutes.ts';
import { placeInLeague } from '../leagues/leagueBets.ts';
import { cardOf } from '../members/memberRecords.ts';
import { refuseIfRestrained } from '../responsible/stakeGuard.ts';
import { betRecord, myBetsOnEvent, quoteRecord } from './betRecords.ts';
import { searchBets } from './betSearch.ts';

const ACCEPTANCES = ['ALWAYS', 'IF_NEEDED', 'NEVER'] as const;

const iso = (at: number | undefined) => (at === undefined ? null : new Date(at).toISOString());

export function betRoutes(world: World) {
  const { market, ledger, clock } = world;
  const routes = new Hono();

  function ownBet(c: Context) {
    const bet = market.betsOf(signedIn(world, c).id).find(({ id }) => id === c.req.param('id'));
    if (!bet) throw notFound('Ce pari est introuvable.');
    return { bet, event: findEvent(world, bet.eventId) };
  }

  routes.get('/events/:id/bet-quote', (c) => {
    signedIn(world, c);
    return c.json(quoteRecord(world, findEvent(world, c.req.param('id')), Number(c.req.query('amount'))));
  });

  routes.post('/bets/cascade', async (c) => {
    const member = signedIn(world, c);
    const { eventId, issue, amount, acceptPool, minPoolOdds, groupId } = await bodyOf(c);
    refuseIfRestrained(world, member.id, Number(amount));
    const event = findEvent(world, text(eventId));
    const stake = {
      issue: text(issue),
      amount: Number(amount),
      acceptPool: ACCEPTANCES.find((one) => one === acceptPool),
      minPoolOdds: Number(minPoolOdds ?? 0),
      joinsPool: true,
    };
    const bet = groupId ? placeInLeague(world, groupId, member, event, stake) : market.place(member, event, stake);
    const record = betRecord(world, bet);
    const opponents = (kind: Pot['kind']) =>
      market
        .potsOn(bet.eventId)
        .filter((pot) => pot.kind === kind && pot.parts[0]?.bet === bet)
        .map(({ parts }) => parts[1]?.bet)
        .map((other) => ({
          opponentUsername: other?.isAnonymous ? undefined : cardOf(world, other?.memberId ?? '')?.username,
        }));
    return c.json({
      betId: bet.id,
      totalMatched: record.amountP2PIntra + record.amountP2PCascade,
      totalPool: record.amountPool,
      totalQueued: record.amountQueued,
      breakdown: { p2pIntraTier: opponents('duel'), p2pCascade: opponents('cascade') },
    });
  });

  routes.get('/bets', (c) => {
    const { bets, meta } = searchBets(world, signedIn(world, c), c.req.query());
    return c.json({ data: bets.map((bet) => betRecord(world, bet, { withEvent: true })), meta });
  });

  routes.get('/bets/my/event/:id', (c) => c.json(myBetsOnEvent(world, signedIn(world, c), c.req.param('id'))));

  routes.get('/bets/:id', (c) => c.json(betRecord(world, ownBet(c).bet)));

  routes.get('/bets/:id/cancel-preview', (c) => {
    const { bet, event } = ownBet(c);
    const { isOpen, isIrrevocable, taken, matched, penalty, waiting, refund, next } = market.cancelTerms(event, bet);
    return c.json({
      canCancel: isOpen && !isIrrevocable,
      penaltyBase: taken,
      penaltyAmount: penalty,
      unmatchedRefund: waiting,
      refundAmount: refund,
      matchedAmount: matched,
      nextTierAt: iso(next?.at),
      nextTierRate: next?.rate ?? null,
    });
  });

  routes.post('/bets/:id/cancel', (c) => {
    const { bet, event } = ownBet(c);
    const { refunded } = market.cancel(event, bet);
    return c.json({ newBalance: ledger.balance(purse(bet.memberId)), refundedAmount: refunded });
  });

  /** Who lost a bet may question the result for two hours, once for all. */
  routes.post('/events/:id/dispute', async (c) => {
    const member = signedIn(world, c);
    const event = findEvent(world, c.req.param('id'));
    const { reason } = await bodyOf(c);
    const length = text(reason).length;
    if (length < 20 || length > 500) throw new Refusal(400, 'Écris entre 20 et 500 caractères.');
    const hasLost = market.betsOf(member.id).some((bet) => bet.eventId === event.id && bet.status === 'LOST');
    if (!hasLost) throw new Refusal(403, "Tu n'as pas perdu de pari sur cet événement.");
    if (event.disputedAt) throw new Refusal(409, 'Ce résultat est déjà contesté.');
    if (clock.now() - (event.resolvedAt ?? 0) >= 2 * HOUR) {
      throw new Refusal(400, 'Un résultat se conteste pendant deux heures.');
    }
    event.disputedAt = clock.now();
    event.updatedAt = clock.now();
    return c.json({ status: 'PENDING_REVIEW', disputedAt: iso(event.disputedAt) });
  });

  return routes;
}
