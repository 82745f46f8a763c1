import { Hono } from 'hono';
import { notFound } from '../base/refusal.ts';
import { signedIn } from '../base/requests.ts';
import type { Member } from '../base/types.ts';
import type { World } from '../base/world.ts';
import { POINTS, predictionsBy } from './freePredictions.ts';
import { progressAt, TIERS } from './tiers.ts';

const POINTS_FOR_A_WIN = 15;

export function progressOf(world: World, member: Member) {
  const wins = world.market.betsOf(member.id).filter(({ status }) => status === 'WON');
  return progressAt(POINTS_FOR_A_WIN * wins.length + POINTS * predictionsBy(world, member).length);
}

export function predictionRoutes(world: World) {
  const routes = new Hono();

  routes.get('/predictions/tiers', (c) => {
    signedIn(world, c);
    return c.json({ tiers: TIERS });
  });

  routes.get('/predictions/me/tier', (c) => c.json(progressOf(world, signedIn(world, c))));

  routes.get('/predictions/tier/:id', (c) => {
    signedIn(world, c);
    const member = world.members.find(({ id }) => id === c.req.param('id'));
    if (!member) throw notFound();
    return c.json(progressOf(world, member));
  });

  return routes;
}
