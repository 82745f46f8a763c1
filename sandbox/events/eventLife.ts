import { MINUTE } from '../base/clock.ts';
import type { World } from '../base/world.ts';
import { isOpen } from './eventSearch.ts';
import { keepTime } from './timeline.ts';

/** A bet every few seconds, often where one looks, and events that open, close and end. */
export function eventLife(world: World) {
  const { clock, market, random } = world;
  const coming = new Set(world.events.filter(({ opensAt }) => opensAt > clock.now()));
  const warned = new Set<string>();

  return () => {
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
  };
}
