import { queryOptions, useQuery } from '@tanstack/react-query';
import { queryKeys } from '#/core/cache/queryKeys';
import { getTrendingEvents } from '#/features/events/api/marketApi';

const HOURS = 24;

/** An event among those of the day. */
export interface Tendance {
  /** 0 for the most wanted. */
  rang: number;
  /** Bets of the last 24 hours. */
  paris: number;
}

export type Tendances = ReadonlyMap<string, Tendance>;

/**
 * Kept under a name of its own: whoever looks an event up in the cached lists would take these for whole events.
 */
const trendsQuery = queryOptions({
  queryKey: queryKeys.events.trending(HOURS),
  queryFn: async () => ({ classement: (await getTrendingEvents(HOURS)).data ?? [] }),
  staleTime: 300_000,
  retry: 1,
});

const asMap = ({ classement }: { classement: readonly { id: string; betCount: number }[] }): Tendances =>
  new Map(classement.map(({ id, betCount }, rang) => [id, { rang, paris: betCount }]));

const NONE: Tendances = new Map();

export function useTendances24h(enabled: boolean) {
  const { data, refetch } = useQuery({ ...trendsQuery, enabled, select: asMap });
  return { rangs: data ?? NONE, refetch };
}
