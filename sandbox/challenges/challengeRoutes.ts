import { type Context, Hono } from 'hono';
import { notFound, Refusal } from '../base/refusal.ts';
import { accepts, bodyOf, signedIn, text } from '../base/requests.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { type Challenge, challengesIn } from '../challenges/challenges.ts';
import { findEvent } from '../events/eventRoutes.ts';
import { cardOf } from '../members/memberRecords.ts';
import { pictureUrl } from '../pictures/pictureUrl.ts';

const iso = (at: number) => new Date(at).toISOString();

function challengeRecord(world: World, viewer: Member, challenge: Challenge) {
  const { id, status, fromId, toId, event, issue, amount, winnerId, resolvedAt, createdAt, expiresAt } = challenge;
  const [a, b] = event.outcomes;
  const result = winnerId ? (winnerId === viewer.id ? 'won' : 'lost') : 'refunded';
  return {
    id,
    status,
    fromUserId: fromId,
    toUserId: toId,
    fromUser: cardOf(world, fromId),
    toUser: cardOf(world, toId),
    eventId: event.id,
    event: {
      id: event.id,
      title: event.title,
      category: event.category,
      status: event.status,
      closesAt: iso(event.bettingClosesAt),
      imageUrl: pictureUrl(world, event.picture),
      issueA: a?.label,
      issueB: b?.label,
      winningIssue: event.winner ?? null,
    },
    issue,
    amount,
    result: resolvedAt ? result : null,
    resolvedAt: resolvedAt ? iso(resolvedAt) : null,
    expiresAt: iso(expiresAt),
    createdAt: iso(createdAt),
  };
}

export function challengeRoutes(world: World) {
  const challenges = challengesIn(world);
  const routes = new Hono();

  /** One that the member was offered, or has offered. */
  function find(c: Context, end: 'fromId' | 'toId') {
    const member = signedIn(world, c);
    const found = challenges.of(member).find((one) => one.id === c.req.param('id') && one[end] === member.id);
    if (!found) throw notFound('Ce défi est introuvable.');
    return { member, challenge: found };
  }

  async function offerIn(c: Context) {
    const member = signedIn(world, c);
    const { toUserId, toUserIds, eventId, issue, amount } = await bodyOf(c);
    if (issue !== 'A' && issue !== 'B') throw new Refusal(400, 'Choisis une des deux issues.');
    const event = findEvent(world, text(eventId));
    const offerTo = (id: unknown) => {
      const challenge = challenges.offer(member, text(id), event, issue, Number(amount));
      return challengeRecord(world, member, challenge);
    };
    return { toUserId, toUserIds, offerTo };
  }

  routes.get('/social/challenges', (c) => {
    const member = signedIn(world, c);
    const found = challenges.of(member).toReversed();
    return c.json({ data: found.map((one) => challengeRecord(world, member, one)) });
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
    let refusal: unknown = new Refusal(400, 'Choisis au moins un ami.');
    for (const userId of Array.isArray(toUserIds) ? new Set(toUserIds) : []) {
      try {
        created.push(offerTo(userId));
      } catch (error) {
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
