/*
 * Serves the challenges of the signed-in member over HTTP: list, read, offer to one friend or
 * several, answer and withdraw. `find` and `offerIn` do the work that routes share: who asks,
 * which challenge or event is meant, and whether that member may act on it. The rules on stakes
 * and statuses are left to `challengesIn`, whose refusals are thrown through the routes.
 */
import { type Context, Hono } from 'hono';
import { notFound, Refusal } from '../base/refusal.ts';
import { accepts, bodyOf, signedIn, text } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { findEvent } from '../events/eventRoutes.ts';
import { challengeRecord } from './challengeRecord.ts';
import { challengesIn } from './challenges.ts';

export function challengeRoutes(world: World) {
  const challenges = challengesIn(world);
  const routes = new Hono();

  /** One that the member was offered, or has offered; without `end`, either. */
  function find(c: Context, end?: 'fromId' | 'toId') {
    const member = signedIn(world, c);
    // A challenge between other members, or one where the member is on the wrong end, gives the
    // same 404 as an unknown id.
    const found = challenges.of(member).find((one) => one.id === c.req.param('id') && (!end || one[end] === member.id));
    if (!found) throw notFound('Ce défi est introuvable.');
    return { member, challenge: found };
  }

  async function offerIn(c: Context) {
    const member = signedIn(world, c);
    const { toUserId, toUserIds, eventId, issue, amount } = await bodyOf(c);
    if (issue !== 'A' && issue !== 'B') throw new Refusal(400, 'Choisis une des deux issues.');
    const event = findEvent(world, text(eventId));
    // Makes one offer per call, so that both POST routes can share the checks above it.
    const offerTo = (id: unknown) => {
      const challenge = challenges.offer(member, text(id), event, issue, Number(amount));
      return challengeRecord(world, member, challenge);
    };
    return { toUserId, toUserIds, offerTo };
  }

  routes.get('/social/challenges', (c) => {
    const member = signedIn(world, c);
    // Challenges are kept in the order they were added, so reversing puts the newest offers first.
    const found = challenges.of(member).toReversed();
    return c.json({ data: found.map((one) => challengeRecord(world, member, one)) });
  });

  routes.get('/social/challenges/:id', (c) => {
    const { member, challenge } = find(c);
    return c.json(challengeRecord(world, member, challenge));
  });

  routes.post('/social/challenges', async (c) => {
    const { toUserId, offerTo } = await offerIn(c);
    return c.json(offerTo(toUserId), 201);
  });

  /** Friends who can't be challenged are left out, as long as one of them can. */
  routes.post('/social/challenges/multi', async (c) => {
    const { toUserIds, offerTo } = await offerIn(c);
    const created: unknown[] = [];
    const skipped: { userId: unknown; reason: string }[] = [];
    // Stands when the list is empty or isn't an array; otherwise the latest refusal replaces it.
    let refusal: unknown = new Refusal(400, 'Choisis au moins un ami.');
    // The set drops repeated ids, so a friend named twice gets one challenge.
    for (const userId of Array.isArray(toUserIds) ? new Set(toUserIds) : []) {
      try {
        created.push(offerTo(userId));
      } catch (error) {
        // Refusals concern one friend and let the loop go on; any other error ends the request,
        // though offers already made remain.
        if (!(error instanceof Refusal)) throw error;
        refusal = error;
        skipped.push({ userId, reason: error.message });
      }
    }
    if (!created.length) throw refusal;
    return c.json({ created, skipped }, 201);
  });

  routes.post('/social/challenges/:id/respond', async (c) => {
    const { member, challenge } = find(c, 'toId');
    // `accept` and `decline` check the status themselves, after the body has arrived, so an offer
    // that lapsed in the meantime is refused.
    if (accepts((await bodyOf(c)).action)) challenges.accept(challenge);
    else challenges.decline(challenge);
    return c.json(challengeRecord(world, member, challenge));
  });

  routes.delete('/social/challenges/:id', (c) => {
    const { member, challenge } = find(c, 'fromId');
    challenges.cancel(challenge);
    return c.json(challengeRecord(world, member, challenge));
  });

  return routes;
}
