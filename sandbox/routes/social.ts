import { type Context, Hono } from 'hono';
import { type Challenge, challengesIn } from '../challenges.ts';
import { countOr } from '../eventSearch.ts';
import { followedBy, followersOf } from '../follows.ts';
import { friendshipsIn, presenceOf } from '../friendships.ts';
import { cardOf, memberCard } from '../records/members.ts';
import { pictureUrl } from '../records/pictures.ts';
import { notFound, Refusal } from '../refusal.ts';
import { bodyOf, signedIn, text } from '../requests.ts';
import type { Member } from '../world/types.ts';
import type { World } from '../world/world.ts';
import { findEvent } from './events.ts';

const iso = (at: number) => new Date(at).toISOString();

/** ACCEPT or DECLINE, as a yes or a no. */
function accepts(action: unknown) {
  if (action !== 'ACCEPT' && action !== 'DECLINE') throw new Refusal(400, 'Réponds par ACCEPT ou DECLINE.');
  return action === 'ACCEPT';
}

function friendRecord(world: World, friend: Member) {
  const settled = world.market.betsOf(friend.id).filter(({ status }) => status === 'WON' || status === 'LOST');
  const lastLoss = settled.findLastIndex(({ status }) => status === 'LOST');
  return {
    ...memberCard(world, friend),
    ...presenceOf(world, friend),
    streak: settled.length - 1 - lastLoss,
    totalWinnings: settled.reduce((sum, { winAmount = 0 }) => sum + winAmount, 0),
  };
}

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

function friendRoutes(world: World) {
  const friendships = friendshipsIn(world);
  const routes = new Hono();

  routes.get('/social/friends', (c) => {
    const { friends } = signedIn(world, c);
    const data = world.members.filter(({ id }) => friends.includes(id)).map((friend) => friendRecord(world, friend));
    return c.json({ data });
  });

  routes.get('/social/friends/requests', (c) => {
    const data = friendships.received(signedIn(world, c)).map(({ id, fromId, at }) => {
      return { id, from: cardOf(world, fromId), createdAt: iso(at), status: 'pending' };
    });
    return c.json({ data });
  });

  routes.post('/social/friends/request', async (c) => {
    const member = signedIn(world, c);
    friendships.ask(member, text((await bodyOf(c)).friendId));
    return c.json({ ok: true }, 201);
  });

  routes.post('/social/friends/request/:id/respond', async (c) => {
    const member = signedIn(world, c);
    friendships.answer(member, c.req.param('id'), accepts((await bodyOf(c)).action));
    return c.json({ ok: true });
  });

  routes.delete('/social/friends/request/:id', (c) => {
    friendships.withdraw(signedIn(world, c), c.req.param('id'));
    return c.json({ ok: true });
  });

  routes.delete('/social/friends/:id', (c) => {
    friendships.part(signedIn(world, c), c.req.param('id'));
    return c.json({ ok: true });
  });

  return routes;
}

function challengeRoutes(world: World) {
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

function followRoutes(world: World) {
  const routes = new Hono();

  function target(c: Context) {
    const viewer = signedIn(world, c);
    const member = world.members.find(({ id }) => id === c.req.param('id'));
    if (!member) throw notFound('Ce membre est introuvable.');
    return { viewer, member };
  }

  routes.post('/social/follow/:id', (c) => {
    const { viewer, member } = target(c);
    if (viewer === member) throw new Refusal(400, 'Tu ne peux pas te suivre.');
    followedBy(world, viewer).add(member.id);
    return c.json({ isFollowing: true });
  });

  routes.delete('/social/follow/:id', (c) => {
    const { viewer, member } = target(c);
    followedBy(world, viewer).delete(member.id);
    return c.json({ isFollowing: false });
  });

  routes.get('/social/follow/status/:id', (c) => {
    const { viewer, member } = target(c);
    return c.json({
      isFollowing: followedBy(world, viewer).has(member.id),
      isFollowedBy: followedBy(world, member).has(viewer.id),
    });
  });

  routes.get('/social/follow/counts/:id', (c) => {
    const { member } = target(c);
    return c.json({
      followersCount: followersOf(world, member).length,
      followingCount: followedBy(world, member).size,
    });
  });

  /** The cursor is the last member of the page before. */
  const listOf = (c: Context, idsFor: (member: Member) => string[]) => {
    const { viewer, member } = target(c);
    const { cursor, limit } = c.req.query();
    const ids = idsFor(member);
    const from = cursor ? ids.indexOf(cursor) + 1 : 0;
    const page = ids.slice(from, from + countOr(limit, 20));
    const hasMore = from + page.length < ids.length;
    const followed = followedBy(world, viewer);
    return c.json({
      data: page.map((id) => ({ ...cardOf(world, id), isFollowing: followed.has(id) })),
      cursor: hasMore ? page.at(-1) : null,
      hasMore,
    });
  };

  routes.get('/social/followers/:id', (c) => listOf(c, (member) => followersOf(world, member)));
  routes.get('/social/following/:id', (c) => listOf(c, (member) => [...followedBy(world, member)]));

  return routes;
}

/** Friends and those who ask to be, challenges, and who follows whom. */
export const socialRoutes = (world: World) =>
  new Hono().route('/', friendRoutes(world)).route('/', challengeRoutes(world)).route('/', followRoutes(world));
