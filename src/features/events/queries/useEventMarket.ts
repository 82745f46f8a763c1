import { useQuery } from '@tanstack/react-query';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { useSocketState } from '#/core/socket/SocketProvider';
import { getEventTopContributors } from '#/features/events/api/eventsApi';
import { getEtatDuMarche, getEventMarketData, getEventSnapshots } from '#/features/events/api/marketApi';
import { type EventQueryOptions, onceAMinute, useEventGate } from './eventGate';

type EventId = string | null | undefined;

const MARKET = { gcTime: QUERY_GC_TIMES.standard, retry: 1 };

export function useEtatDuMarche(eventId: EventId, options?: EventQueryOptions) {
  const id = eventId ?? '';
  return useQuery({
    queryKey: queryKeys.events.marketState(id),
    queryFn: () => getEtatDuMarche(id),
    enabled: useEventGate(eventId, options),
    staleTime: QUERY_STALE_TIMES.odds,
    ...MARKET,
  });
}

export function useEventMarketData(eventId: EventId, options?: EventQueryOptions) {
  const id = eventId ?? '';
  const { isConnected } = useSocketState();
  return useQuery({
    queryKey: queryKeys.events.marketData(id),
    queryFn: () => getEventMarketData(id),
    enabled: useEventGate(eventId, options),
    refetchInterval: isConnected ? 300_000 : 60_000,
    staleTime: QUERY_STALE_TIMES.odds,
    ...MARKET,
  });
}

export function useEventTopContributors(eventId: EventId, limit = 5, options?: EventQueryOptions) {
  const id = eventId ?? '';
  return useQuery({
    queryKey: queryKeys.events.topContributors(id, limit),
    queryFn: () => getEventTopContributors(id, limit),
    enabled: useEventGate(eventId, options),
    refetchOnWindowFocus: true,
    staleTime: 120_000,
    ...MARKET,
  });
}

interface SnapshotOptions extends EventQueryOptions {
  /** A window in lower case, such as "7d". */
  period?: string;
  staleTime?: number;
}

export function useEventSnapshots(
  eventId: EventId,
  { period, staleTime = QUERY_STALE_TIMES.snapshots, ...options }: SnapshotOptions = {},
) {
  const id = eventId ?? '';
  return useQuery({
    queryKey: queryKeys.events.snapshots(id, period),
    queryFn: () => getEventSnapshots(id, period || '24h'),
    enabled: useEventGate(eventId, options),
    refetchInterval: ({ state }) => onceAMinute(state),
    meta: { asksItself: true },
    staleTime,
    ...MARKET,
  });
}
