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

  let timer: NodeJS.Timeout | undefined;
  return {
    step,
    start: () => {
      timer ??= setInterval(step, PACE).unref();
    },
    stop: () => {
      clearInterval(timer);
      timer = undefined;
    },
  };
}

export type Life = ReturnType<typeof createLife>;
