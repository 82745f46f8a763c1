/*
 * Searches usernames for the signed-in member. Those the viewer may come across are filtered,
 * ranked by where the match starts and cut to the limit before the costlier records are built.
 */
import { Hono } from 'hono';
import { signedIn } from '../base/requests.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { fold } from '../events/eventSearch.ts';
import { memberCard } from '../members/memberRecords.ts';
import { friendsOf } from './friendships.ts';
import { othersFor, relationOf } from './relations.ts';

const MOST = 20;

function searchRecord(world: World, viewer: Member, member: Member) {
  // Starts from `friendsOf`, so a friend hidden by a block counts neither in the total nor in the
  // preview of three.
  const mutual = friendsOf(world, viewer).filter(({ id }) => member.friends.includes(id));
  return {
    ...memberCard(world, member),
    ...relationOf(world, viewer, member),
    createdAt: new Date(member.joinedAt).toISOString(),
    mutualFriendsCount: mutual.length,
    mutualFriendsPreview: mutual.slice(0, 3).map((friend) => memberCard(world, friend)),
  };
}

export function memberSearchRoutes(world: World) {
  const routes = new Hono();

  routes.get('/users/search', (c) => {
    const viewer = signedIn(world, c);
    const sought = fold(c.req.query('q') ?? '').trim();
    const placeIn = ({ username }: Member) => fold(username ?? '').indexOf(sought);
    // An empty query would match everybody at place 0, hence the test for it. Equal places keep
    // the members' order.
    const found = othersFor(world, viewer)
      .filter((one) => sought !== '' && placeIn(one) >= 0)
      .sort((one, other) => placeIn(one) - placeIn(other));
    return c.json({ data: found.slice(0, MOST).map((member) => searchRecord(world, viewer, member)) });
  });

  return routes;
}
