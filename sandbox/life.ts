import { MINUTE } from './clock.ts';
import { isOpen } from './eventSearch.ts';
import { keepTime } from './timeline.ts';
import type { World } from './world/world.ts';

const PACE = 2500;

/** The others play along: a bet every few seconds, often where one looks, and events that open, close and end. */
export function createLife(world: World) {
  const { clock, market, random } = world;
  const coming = new Set(world.events.filter(({ opensAt }) => opensAt > clock.now()));
  const warned = new Set<string>();

  /** One moment of it; tests call it as often as they need. */
  function step() {
    const now = clock.now();
    for (const event of coming) {
      if (event.opensAt > now) continue;
      coming.delete(event);
      market.tell({ kind: 'opened', event, bets: [] });
    }
    for (const event of world.events) {
      keepTime(clock, market, event);
      const left = event.bettingClosesAt - now;
      if (left > 0 && left < MINUTE && !warned.has(event.id)) {
        warned.add(event.id);
        market.tell({ kind: 'poolImminent', event, bets: [] });
      }
    }
    const open = world.events.filter((event) => isOpen(world, event));
    const watched = open.filter(({ id }) => world.channel.isWatched(id));
    const lively = watched.length && random.next() < 0.5 ? watched : open;
    if (lively.length) world.crowd(random.pick(lively));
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
