import { Hono } from 'hono';
import { signedIn } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { countOr } from '../events/eventSearch.ts';
import { memberCard } from '../members/memberRecords.ts';
import { friendsOf } from './friendships.ts';

/** The bets of a member's friends, newest first. */
export const activityRoutes = (world: World) =>
  new Hono().get('/social/activity', (c) => {
    const from = Number(c.req.query('offset')) || 0;
    const to = from + countOr(c.req.query('limit'), 20);
    const all = friendsOf(world, signedIn(world, c))
      .flatMap((friend) => world.market.betsOf(friend.id).map((bet) => ({ friend, bet })))
      .filter(({ bet }) => !bet.isAnonymous)
      .sort((one, other) => other.bet.createdAt - one.bet.createdAt);
    const activities = all.slice(from, to).map(({ friend, bet }) => ({
      ...memberCard(world, friend),
      id: bet.id,
      type: 'BET_PLACED',
      userId: friend.id,
      eventId: bet.eventId,
      eventTitle: world.events.find(({ id }) => id === bet.eventId)?.title,
      createdAt: new Date(bet.createdAt).toISOString(),
    }));
    return c.json({ activities, hasMore: to < all.length });
  });
