import { createApi } from './api.ts';
import { MINUTE } from './base/clock.ts';
import { createMishaps } from './base/mishaps.ts';
import { createWorld } from './base/world.ts';
import { FEATURES } from './features.ts';
import { createLife } from './life.ts';

const MORNING = Date.parse('2026-03-02T08:00:00Z');

test.each([7, 21, 28])('the others live a day without a fault in world %i', (seed) => {
  const world = createWorld({ seed, now: () => MORNING });
  createApi(world, createMishaps());
  for (const { pushes } of FEATURES) pushes?.(world);
  // As if everybody looked on: the others then talk, too.
  Object.assign(world.channel, { isWatched: () => true, isOnline: () => true });
  const { step } = createLife(world);
  for (let half = 0; half < 24 * 120; half += 1) {
    world.clock.advance(MINUTE / 2);
    step();
  }
  world.market.audit();
});
