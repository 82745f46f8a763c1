import type { EventsPage } from '#/features/events/api/eventsApi';
import type { Event } from '#/features/events/event';

export interface EventsPlace {
  offset: number;
  limit?: number;
}

export const FIRST_EVENTS: EventsPlace = { offset: 0 };

const idsOf = (events: readonly Event[]) => new Set(events.map(({ id }) => id));

/** No request for events asks for more at once. */
const MOST_AT_ONCE = 100;

/**
 * Where a list of events goes on. Below those that have `left` it, all have moved up, or will in a moment: the next page
 * begins where nothing can have been skipped, and is longer by as many as the server may still list.
 */
export function nextEvents<Page extends EventsPage>(
  { data, pagination: { hasMore, offset, limit } }: Page,
  pages: readonly Page[],
  perPage: number,
  hasLeft: (event: Event, page: Page) => boolean,
): EventsPlace | undefined {
  // With an empty page, the server promises more than it has.
  if (!hasMore || data.length === 0) return undefined;
  const left = idsOf(pages.flatMap((page) => page.data.filter((event) => hasLeft(event, page))));
  const known = idsOf(pages.flatMap((page) => page.data));
  const hasBrought = known.size > idsOf(pages.slice(0, -1).flatMap((page) => page.data)).size;
  // After a page of known ones, the same place would be asked for without an end.
  if (left.size === 0 || !hasBrought) return { offset: offset + limit };
  return { offset: known.size - left.size, limit: Math.min(perPage + left.size, MOST_AT_ONCE) };
}
