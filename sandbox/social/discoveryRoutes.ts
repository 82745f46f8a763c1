/*
 * Proposes other members to a viewer through several lists that share one route handler. A list
 * only says how much a member weighs and why they are shown; the handler does the filtering,
 * sorting, ranking and paging. Beside the lists, each member has a stored set of dismissed
 * suggestions, with routes to read it, add to it and remove from it.
 */
import { Hono } from 'hono';
import { DAY } from '../base/clock.ts';
import { readsEnglish } from '../base/englishRefusals.ts';
import { perWorld } from '../base/feature.ts';
import { notFound } from '../base/refusal.ts';
import { bodyOf, signedIn, text } from '../base/requests.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { countOr } from '../events/eventSearch.ts';
import { feedIn } from '../feed/posts.ts';
import { memberCard } from '../members/memberRecords.ts';
import { progressOf, scoreOf } from '../predictions/standing.ts';
import { followedBy, followersOf } from './follows.ts';
import { othersFor, relationOf } from './relations.ts';

/**
 * The context is a function because the rank is known only after sorting, when the weights have
 * been compared.
 */
type Reason = { weight: number; context: (rank: number) => Record<string, unknown> };

/**
 * Members who follow both of the two, in the order of world.members.
 */
function sharedFollowers(world: World, one: Member, other: Member) {
  const followers = followersOf(world, one);
  return world.members.filter((member) => followers.includes(member.id) && followedBy(world, member).has(other.id));
}

/** Each list by its name: why a member is in it. Without weight, they are not. */
const LISTS: Record<string, (world: World, viewer: Member, member: Member, target: Member) => Reason> = {
  'top-predictors': (world, _viewer, member) => {
    const weight = scoreOf(world, member, 'all_time').score;
    return { weight, context: (rank) => ({ type: 'topPredictor', rank, predictionScore: weight }) };
  },
  suggested: (world, viewer, member) => {
    const mutual = world.members.filter(({ id }) => viewer.friends.includes(id) && member.friends.includes(id));
    // The sample stops at three names, while the count and the weight cover all mutual friends.
    const mutualFriendsSample = mutual.slice(0, 3).map(({ username }) => username);
    // Someone who is a friend already weighs nothing and so drops out, however many friends the
    // two share.
    return {
      weight: viewer.friends.includes(member.id) ? 0 : mutual.length,
      context: () => ({ type: 'suggested', mutualFriendsCount: mutual.length, mutualFriendsSample }),
    };
  },
  trending: (world, _viewer, { id }) => {
    // Counts posts from the last seven days; one made exactly seven days ago is no longer recent.
    const since = world.clock.now() - 7 * DAY;
    const weight = feedIn(world).posts.filter(({ authorId, createdAt }) => authorId === id && createdAt > since).length;
    return { weight, context: () => ({ type: 'trending', recentPostsCount: weight }) };
  },
  'recent-network': (world, viewer, member) => {
    const followedBySample = sharedFollowers(world, viewer, member).map(({ username }) => username);
    const weight = followedBySample.length;
    return { weight, context: () => ({ type: 'recentNetwork', followedByMyFollowersCount: weight, followedBySample }) };
  },
  similar: (world, _viewer, member, target) => {
    const sharedFollowersCount = sharedFollowers(world, target, member).length;
    // Shared followers and shared interests weigh the same: 3 followers and 2 interests give 5.
    // The target itself would match its own interests best, hence the zero below.
    const sharedThematics = member.interests.filter((interest) => target.interests.includes(interest));
    return {
      weight: member === target ? 0 : sharedFollowersCount + sharedThematics.length,
      context: () => ({ type: 'similar', sharedFollowersCount, sharedThematics }),
    };
  },
  // Equal weights leave the order of othersFor as it is, because the sort is stable.
  all: () => ({ weight: 1, context: () => ({ type: 'all' }) }),
};

/** The lists that propose members: who is followed leaves them, and clients count their pages on that. */
const PAGED = ['suggested', 'recent-network', 'trending', 'all'];

const dismissalsIn = perWorld(() => new Map<string, Set<string>>());

/** The suggestions that a member doesn't want to see again, oldest first. */
export function dismissedBy(world: World, { id }: Pick<Member, 'id'>) {
  // The set is stored even when empty and is returned itself, not as a copy: the routes below add
  // to it and delete from it directly. Dismissing somebody twice keeps their first place.
  const own = dismissalsIn(world).get(id) ?? new Set<string>();
  dismissalsIn(world).set(id, own);
  return own;
}

export function discoveryRoutes(world: World) {
  const routes = new Hono();
  // Registers one route per list, so a new entry in LISTS needs no further code here.
  for (const [name, reasonOf] of Object.entries(LISTS)) {
    routes.get(`/social/discover/${name}`, (c) => {
      const viewer = signedIn(world, c);
      const inEnglish = readsEnglish(world, c);
      const from = Number(c.req.query('offset')) || 0;
      // An unknown or missing userId falls back to the viewer, which turns 'similar' into members
      // similar to oneself. The other lists ignore the target.
      const target = world.members.find(({ id }) => id === c.req.query('userId')) ?? viewer;
      // The order of steps carries the rank: members are weighed, those at zero dropped, the rest
      // sorted, and only then numbered from 1. The page is cut after that, so the rank runs on
      // across pages: with offset 10 the first profile has rank 11.
      const profiles = othersFor(world, viewer)
        .filter(({ id }) => !PAGED.includes(name) || !followedBy(world, viewer).has(id))
        .map((member) => ({ member, ...reasonOf(world, viewer, member, target) }))
        .filter(({ weight }) => weight > 0)
        .sort((one, other) => other.weight - one.weight)
        .map(({ member, context }, index) => ({
          ...memberCard(world, member),
          ...relationOf(world, viewer, member),
          followerCount: followersOf(world, member).length,
          tier: progressOf(world, member, inEnglish).currentTier,
          isFollowing: followedBy(world, viewer).has(member.id),
          context: context(index + 1),
        }));
      // The offset counts in the list as it is now. If a client has just followed two members from
      // the first ten of a PAGED list, its next page starts at 8.
      return c.json(profiles.slice(from, from + countOr(c.req.query('limit'), 10)));
    });
  }

  // Spread into an array first, as a set can't be reversed; the newest dismissal comes first.
  routes.get('/social/discover/dismissed', (c) => c.json([...dismissedBy(world, signedIn(world, c))].reverse()));

  routes.post('/social/discover/dismiss', async (c) => {
    const viewer = signedIn(world, c);
    const userId = text((await bodyOf(c)).userId);
    // Only the id of an existing member may enter the set; the 404 comes before anything is
    // stored.
    if (!world.members.some(({ id }) => id === userId)) throw notFound('Ce membre est introuvable.');
    dismissedBy(world, viewer).add(userId);
    return c.json({ ok: true }, 201);
  });

  routes.delete('/social/discover/dismiss/:id', (c) => {
    // Removing an id that was never dismissed also answers ok, so the request can be repeated.
    dismissedBy(world, signedIn(world, c)).delete(c.req.param('id'));
    return c.json({ ok: true });
  });

  return routes;
}
