import { queryOptions, useQuery } from '@tanstack/react-query';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { useSocketState } from '#/core/socket/SocketProvider';
import { getEventOdds } from '#/features/events/api/eventsApi';
import { type EventOdds, poolOf } from '#/features/events/odds';
import { type EventQueryOptions, useEventGate } from './eventGate';

const oddsQuery = (eventId: string) => {
  const queryKey = queryKeys.events.odds(eventId);
  return queryOptions({
    queryKey,
    queryFn: async ({ client }): Promise<EventOdds> => {
      const served = await getEventOdds(eventId);
      const held = client.getQueryData<EventOdds>(queryKey);
      // An answer that lags behind must not wipe what was pushed meanwhile.
      return held && poolOf(served) === 0 && poolOf(held) > 0 ? held : served;
    },
    staleTime: QUERY_STALE_TIMES.odds,
    gcTime: QUERY_GC_TIMES.transient,
    retry: 2,
    meta: { asksItself: true },
  });
};

export function useEventOdds(eventId: string | null | undefined, options?: EventQueryOptions) {
  const { isConnected } = useSocketState();
  return useQuery({
    ...oddsQuery(eventId ?? ''),
    enabled: useEventGate(eventId, options),
    refetchInterval: isConnected ? 120_000 : 30_000,
    notifyOnChangeProps: ['data', 'error'],
  });
}
