import { queryOptions, useQuery } from '@tanstack/react-query';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { sharedKeys } from '#/core/cache/queryKeys';
import { type EventsPage, searchEvents } from '#/features/events/api/eventsApi';
import { type EventQueryOptions, useSignedIn } from './eventGate';

/** The cache keeps the whole answer: pushed messages patch the events inside it. */
const openEventsQuery = queryOptions({
  queryKey: sharedKeys.openEvents,
  queryFn: () => searchEvents({ status: 'OPEN', limit: 50, sortBy: 'createdAt', order: 'desc' }),
  staleTime: QUERY_STALE_TIMES.events,
  gcTime: QUERY_GC_TIMES.critical,
  retry: 1,
});

const eventsOf = ({ data }: EventsPage) => data;

/** The newest open events. */
export function useEvents({ enabled = true }: EventQueryOptions = {}) {
  return useQuery({
    ...openEventsQuery,
    select: eventsOf,
    enabled: useSignedIn() && enabled,
    notifyOnChangeProps: ['data', 'error', 'isLoading'],
  });
}
