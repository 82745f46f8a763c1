import { Hono } from 'hono';
import { bodyOf, signedIn, text } from '../base/requests.ts';
import type { World } from '../base/world.ts';
import { findEvent } from '../events/eventRoutes.ts';
import { countOr } from '../events/eventSearch.ts';
import { recordDeed } from '../progression/deeds.ts';
import { judged, predict, predictionRecord, predictionsBy, sentiment } from './freePredictions.ts';
import { levelOf, tellPromotion } from './news.ts';

export function freePredictionRoutes(world: World) {
  const routes = new Hono();

  routes.get('/events/:id/predictions/sentiment', (c) => {
    const member = signedIn(world, c);
    return c.json(sentiment(world, member, findEvent(world, c.req.param('id'))));
  });

  routes.post('/predictions', async (c) => {
    const member = signedIn(world, c);
    const { eventId, issue } = await bodyOf(c);
    const event = findEvent(world, text(eventId));
    const level = levelOf(world, member);
    const prediction = predict(world, member, event, text(issue));
    recordDeed(world, member.id, 'prediction');
    tellPromotion(world, member, level);
    return c.json(predictionRecord(world, prediction), 201);
  });

  routes.get('/predictions', (c) => {
    const { status, limit, offset } = c.req.query();
    const found = predictionsBy(world, signedIn(world, c))
      .filter((prediction) => !status || judged(world, prediction).result === status)
      .toReversed();
    const from = countOr(offset, 0, Number.MAX_SAFE_INTEGER);
    return c.json({
      data: found.slice(from, from + countOr(limit, 20)).map((prediction) => predictionRecord(world, prediction)),
      pagination: { total: found.length, limit: countOr(limit, 20), offset: from },
    });
  });

  return routes;
}
