import type { QueryClient } from '@tanstack/react-query';
import { findInQueryCache } from '#/core/cache/findInQueryCache';
import { queryKeys } from '#/core/cache/queryKeys';
import type { Event } from '#/features/events/event';

/** Read and not watched: a card doesn't redraw with every list of events. */
export function cachedEvent(client: QueryClient, eventId: string | undefined) {
  if (!eventId) return undefined;
  const { detail, list } = queryKeys.events;
  return client.getQueryData<Event>(detail(eventId)) ?? findInQueryCache<Event>(client, list, eventId);
}
