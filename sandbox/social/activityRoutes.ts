/*
 * Builds the feed of what a viewer's friends have done. For each friend, bets, challenges and
 * achievements are brought to a common shape with a time in milliseconds, then all are sorted
 * together and cut to one page. Nothing is stored: the whole feed is worked out again at each
 * request, since the page can't be cut before the friends' deeds are merged.
 */
import { Hono } from 'hono';
import { signedIn } from '../base/requests.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { challengesIn } from '../challenges/challenges.ts';
import { countOr } from '../events/eventSearch.ts';
import { memberCard } from '../members/memberRecords.ts';
import { ACHIEVEMENT_PLANS } from '../progression/plans.ts';
import { progressOf } from '../progression/progress.ts';
import { sayFor } from '../progression/records.ts';
import { isNamedTo } from '../settings/privacy.ts';
import { friendsOf } from './friendships.ts';

function deedsOf(world: World, viewer: Member, friend: Member, say: ReturnType<typeof sayFor>) {
  // An event that can't be found leaves the title undefined, and JSON then drops the field.
  const about = (eventId: string) => ({ eventId, eventTitle: world.events.find(({ id }) => id === eventId)?.title });
  // Bets the friend keeps from this viewer are left out altogether, as a line in the feed would
  // name their owner. Those placed for a challenge are skipped too; challenges come from their own
  // list below.
  const bets = world.market
    .betsOf(friend.id)
    .filter((bet) => bet.origin !== 'CHALLENGE' && isNamedTo(world, viewer, bet))
    .map(({ id, createdAt, eventId, amount }) => ({
      id,
      at: createdAt,
      type: 'BET_PLACED',
      amount,
      ...about(eventId),
    }));
  // A challenge the friend sent counts in any state, one they received only once accepted. If
  // sender and receiver are both friends of the viewer it appears twice, and the friend's id in
  // the deed's id keeps the two apart.
  const challenges = challengesIn(world)
    .of(friend)
    .filter(({ fromId, status }) => fromId === friend.id || status === 'ACCEPTED')
    .map(({ id, fromId, createdAt, acceptedAt = createdAt, event }) => ({
      id: `${id}:${friend.id}`,
      ...(fromId === friend.id
        ? { at: createdAt, type: 'CHALLENGE_SENT' }
        : { at: acceptedAt, type: 'CHALLENGE_ACCEPTED' }),
      ...about(event.id),
    }));
  const { unlocked } = progressOf(world, friend.id);
  const achievements = ACHIEVEMENT_PLANS.flatMap(({ id, name }) => {
    const at = unlocked.get(id);
    // An unlocking may lie ahead of the world's clock; it stays out until its time has come.
    if (at === undefined || at > world.clock.now()) return [];
    return {
      id: `${id}:${friend.id}`,
      at,
      type: 'ACHIEVEMENT_UNLOCKED',
      achievementId: id,
      achievementName: say(name),
    };
  });
  return [...bets, ...challenges, ...achievements].map((deed) => ({ friend, deed }));
}

/** The bets, challenges and achievements of a member's friends, newest first. */
export const activityRoutes = (world: World) =>
  new Hono().get('/social/activity', (c) => {
    const from = Number(c.req.query('offset')) || 0;
    const to = from + countOr(c.req.query('limit'), 20);
    const viewer = signedIn(world, c);
    const all = friendsOf(world, viewer)
      .flatMap((friend) => deedsOf(world, viewer, friend, sayFor(world, c)))
      .sort((one, other) => other.deed.at - one.deed.at);
    // The deed is spread after the card, so its id wins over one on the card, and userId says
    // whose deed it is. The raw time is taken out and returned as an ISO createdAt.
    const activities = all.slice(from, to).map(({ friend, deed: { at, ...deed } }) => ({
      ...memberCard(world, friend),
      ...deed,
      userId: friend.id,
      createdAt: new Date(at).toISOString(),
    }));
    // With 45 deeds, offset 20 and limit 20, the page ends at 40 and hasMore is true.
    return c.json({ activities, hasMore: to < all.length });
  });
