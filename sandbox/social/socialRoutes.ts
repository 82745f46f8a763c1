/*
 * Serves friends, friend requests and follows. Friend routes leave the rules to the world's
 * friendships, whose refusals are thrown through the handlers; follow routes change the live sets
 * that `followedBy` returns. Handlers start from the signed-in member, and the two follow lists
 * share one pager.
 */
import { type Context, Hono } from 'hono';
import { notFound, Refusal } from '../base/refusal.ts';
import { accepts, bodyOf, signedIn, text } from '../base/requests.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { countOr } from '../events/eventSearch.ts';
import { cardOf, memberCard } from '../members/memberRecords.ts';
import { notify } from '../notifications/notify.ts';
import { deedNews } from '../notifications/socialNews.ts';
import { followedBy, followersOf } from './follows.ts';
import { friendshipsIn, friendsOf, presenceOf } from './friendships.ts';

const iso = (at: number) => new Date(at).toISOString();

function friendRecord(world: World, friend: Member) {
  // Open and refunded bets drop out here, so they neither break nor lengthen a streak.
  const settled = world.market.betsOf(friend.id).filter(({ status }) => status === 'WON' || status === 'LOST');
  // The streak is the number of wins after the last loss: WON, LOST, WON, WON gives 4 - 1 - 1 = 2.
  // With no loss the index is -1, so four wins give 4 - 1 + 1 = 4.
  const lastLoss = settled.findLastIndex(({ status }) => status === 'LOST');
  return {
    ...memberCard(world, friend),
    ...presenceOf(world, friend),
    streak: settled.length - 1 - lastLoss,
    totalWinnings: settled.reduce((sum, { winAmount = 0 }) => sum + winAmount, 0),
  };
}

function friendRoutes(world: World) {
  // If these are the world's first friendships, this call also seeds the requests and starts the
  // market listener through which played members accept them.
  const friendships = friendshipsIn(world);
  const routes = new Hono();

  routes.get('/social/friends', (c) => {
    const data = friendsOf(world, signedIn(world, c)).map((friend) => friendRecord(world, friend));
    return c.json({ data });
  });

  routes.get('/social/friends/requests', (c) => {
    // The status is constant because an answered or withdrawn request leaves the list.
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
    // Declining also takes the request off the list, so either answer can be given once.
    friendships.answer(member, c.req.param('id'), accepts((await bodyOf(c)).action));
    return c.json({ ok: true });
  });

  routes.delete('/social/friends/request/:id', (c) => {
    friendships.withdraw(signedIn(world, c), c.req.param('id'));
    return c.json({ ok: true });
  });

  // The id is the friend's here, not a request's as in the route above.
  routes.delete('/social/friends/:id', (c) => {
    friendships.part(signedIn(world, c), c.req.param('id'));
    return c.json({ ok: true });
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
    // Must run before the add below, which would make the test always false. Following twice thus
    // sends one piece of news, while following again after leaving sends another.
    if (!followedBy(world, viewer).has(member.id)) notify(world, member.id, deedNews(world, 'NEW_FOLLOWER', viewer.id));
    followedBy(world, viewer).add(member.id);
    return c.json({ isFollowing: true });
  });

  routes.delete('/social/follow/:id', (c) => {
    const { viewer, member } = target(c);
    // Deleting an id that isn't there does nothing, so repeating the call gives the same answer.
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
    // For ids a, b, c and cursor b, the page starts at 1 + 1 = 2. A cursor no longer in the list
    // gives -1 + 1 = 0, the first page again.
    const from = cursor ? ids.indexOf(cursor) + 1 : 0;
    const page = ids.slice(from, from + countOr(limit, 20));
    // With 45 ids and pages of 20, the third starts at 40 and holds 5; 45 < 45 is false, so the
    // cursor is null and the reader stops.
    const hasMore = from + page.length < ids.length;
    // The flag on each card concerns the viewer, not the member whose list is shown.
    const followed = followedBy(world, viewer);
    return c.json({
      data: page.map((id) => ({ ...cardOf(world, id), isFollowing: followed.has(id) })),
      cursor: hasMore ? page.at(-1) : null,
      hasMore,
    });
  };

  routes.get('/social/followers/:id', (c) => listOf(c, (member) => followersOf(world, member)));
  // A set keeps insertion order, so new follows land at the end and don't shift pages already
  // read.
  routes.get('/social/following/:id', (c) => listOf(c, (member) => [...followedBy(world, member)]));

  return routes;
}

/** Friends and those who ask to be, and who follows whom. */
export const socialRoutes = (world: World) =>
  new Hono().route('/', friendRoutes(world)).route('/', followRoutes(world));
