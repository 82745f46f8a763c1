import type { SandboxEvent } from '../base/types.ts';
import type { World } from '../base/world.ts';

export const fold = (text: string) => text.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase();

export const hasStarted = (world: World, event: SandboxEvent) => event.opensAt <= world.clock.now();

export const isOpen = (world: World, event: SandboxEvent) =>
  event.status === 'OPEN' && hasStarted(world, event) && world.clock.now() < event.bettingClosesAt;

export const countOr = (text: string | undefined, fallback: number, most = 100) => {
  const count = Number(text);
  return text && Number.isSafeInteger(count) && count >= 0 ? Math.min(count, most) : fallback;
};

/** What each sort looks at; `popularity` is how many bets came in over the last days. */
function sortValue(world: World, event: SandboxEvent, sortBy: string | undefined) {
  const bets = world.market.betsOn(event.id);
  switch (sortBy) {
    case 'closesAt':
      return event.bettingClosesAt;
    case 'totalBets':
      return bets.length;
    case 'popularity':
      return bets.filter(({ createdAt }) => world.clock.now() - createdAt < 4 * 86_400_000).length;
    default:
      return event.opensAt;
  }
}

type EventQuery = Partial<
  Record<
    | 'search'
    | 'category'
    | 'thematic'
    | 'thematics'
    | 'status'
    | 'sortBy'
    | 'order'
    | 'featured'
    | 'inPoolPhase'
    | 'hasBets',
    string
  >
>;

/** Events that match the query, in its order. Those of three outcomes and more are for clients that can show them. */
export function searchEvents(world: World, query: EventQuery, manyOutcomes: boolean): SandboxEvent[] {
  const words = fold(query.search ?? '').split(/\s+/);
  const thematics = (query.thematics ?? query.thematic)?.split(',');
  const matches = (event: SandboxEvent) => {
    const text = fold([event.title, event.subcategory, ...event.outcomes.map(({ label }) => label)].join(' '));
    return (
      hasStarted(world, event) &&
      (manyOutcomes || event.outcomes.length === 2) &&
      words.every((word) => text.includes(word)) &&
      (!query.category || fold(query.category) === fold(event.category)) &&
      (!thematics || thematics.includes(event.thematic)) &&
      (!query.status || (query.status === 'OPEN' ? isOpen(world, event) : query.status === event.status)) &&
      (!query.featured || query.featured === String(event.featured)) &&
      (!query.inPoolPhase || query.inPoolPhase === String(event.status === 'POOL_PHASE')) &&
      (query.hasBets !== 'true' || world.market.betsOn(event.id).length > 0)
    );
  };
  const direction = query.order === 'asc' ? 1 : -1;
  return world.events
    .filter(matches)
    .map((event) => ({ event, value: sortValue(world, event, query.sortBy) }))
    .sort((one, other) => direction * (one.value - other.value))
    .map(({ event }) => event);
}
