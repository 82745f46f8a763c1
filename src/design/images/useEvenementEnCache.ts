import { QueryObserver } from '@tanstack/react-query';
import { useSyncExternalStore } from 'react';
import { findInQueryCache } from '#/core/cache/findInQueryCache';
import { queryKeys } from '#/core/cache/queryKeys';
import { useClientOptionnel } from './optionalQueryClient';
import type { TintedEvent } from './tintedEvent';

/** An event that some screen has fetched before. It is watched, never asked for. */
export function useEvenementEnCache<Event extends TintedEvent = TintedEvent>(id: string | null): Event | null {
  const { client, fourni } = useClientOptionnel();
  const queryKey = queryKeys.events.detail(id ?? '');
  const isWatched = fourni && Boolean(id);
  // Not useQuery: without a request of its own it complains, and with a skipped one it would stop those of others.
  const detail = useSyncExternalStore(
    (tell) => (isWatched ? new QueryObserver(client, { queryKey, enabled: false }).subscribe(tell) : () => {}),
    () => (isWatched ? client.getQueryData<Event>(queryKey) : undefined),
  );
  if (!isWatched) return null;
  return detail ?? findInQueryCache<Event>(client, queryKeys.events.list, id) ?? null;
}
