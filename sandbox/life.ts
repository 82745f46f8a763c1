import type { World } from './base/world.ts';
import { FEATURES } from './features.ts';

const PACE = 2500;

/** The other members play along, each feature in its own way. */
export function createLife(world: World) {
  const moments = FEATURES.flatMap(({ life }) => (life ? [life(world)] : []));

  /** One moment of it; tests call it as often as they need. */
  function step() {
    for (const moment of moments) moment();
  }

  let timers: NodeJS.Timeout[] = [];
  const stop = () => {
    for (const timer of timers) clearInterval(timer);
  };
  return {
    step,
    start: () => {
      stop();
      // One for each feature: where one fails, the others live on.
      timers = moments.map((moment) => setInterval(moment, PACE).unref());
    },
    stop,
  };
}

export type Life = ReturnType<typeof createLife>;
