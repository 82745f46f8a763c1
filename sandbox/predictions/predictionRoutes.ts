import { Hono } from 'hono';
import { readsEnglish } from '../base/englishRefusals.ts';
import { notFound } from '../base/refusal.ts';
import { signedIn } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { countOr } from '../events/eventSearch.ts';
import { rankingPage } from './ranking.ts';
import { PERIODS, type Period, progressOf, statsOf } from './standing.ts';
import { tiersIn } from './tiers.ts';

export function predictionRoutes(world: World) {
  const routes = new Hono();

  routes.get('/predictions/tiers', (c) => {
    signedIn(world, c);
    return c.json({ tiers: tiersIn(readsEnglish(world, c)) });
  });

  routes.get('/predictions/me/tier', (c) => c.json(progressOf(world, signedIn(world, c), readsEnglish(world, c))));

  routes.get('/predictions/tier/:id', (c) => {
    signedIn(world, c);
    const member = world.members.find(({ id }) => id === c.req.param('id'));
    if (!member) throw notFound();
    return c.json(progressOf(world, member, readsEnglish(world, c)));
  });

  routes.get('/predictions/stats', (c) => {
    const { totalPredictions, predictionRate } = statsOf(world, signedIn(world, c));
    if (totalPredictions === 0) throw notFound();
    return c.json({ totalPredictions, predictionRate });
  });

  routes.get('/predictions/leaderboard/devin', (c) => {
    const { period = '', scope, limit, offset } = c.req.query();
    return c.json(
      rankingPage(world, signedIn(world, c), {
        period: Object.hasOwn(PERIODS, period) ? (period as Period) : 'all_time',
        amongFriends: scope === 'friends',
        limit: countOr(limit, 20),
        offset: countOr(offset, 0, Number.MAX_SAFE_INTEGER),
        english: readsEnglish(world, c),
      }),
    );
  });

  return routes;
}
