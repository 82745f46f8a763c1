import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useLayoutEffect, useState } from 'react';
import { findInQueryCache } from '#/core/cache/findInQueryCache';
import { queryKeys } from '#/core/cache/queryKeys';
import type { Bet } from '#/features/betting/rules/bet';
import type { Event } from '#/features/events/event';
import { getEventThumbImage } from '#/features/events/eventFigures';

interface EventExtras {
  thumbUri?: string | undefined;
  closesAt?: string | undefined;
}

/** By the event's id. */
export type ExtrasOfEvents = ReadonlyMap<string | undefined, EventExtras>;

const { detail, list } = queryKeys.events;

export const eventIdOf = ({ event, eventId }: Bet) => event?.id ?? eventId;

const isWhole = ({ event }: Bet) => Boolean(event?.imageUrl && event.closesAt);

function extrasOf(client: QueryClient, ids: readonly string[]): ExtrasOfEvents {
  const known = ids.flatMap(
    (id) => client.getQueryData<Event>(detail(id)) ?? findInQueryCache<Event>(client, list, id) ?? [],
  );
  return new Map(
    known.map((event) => [event.id, { thumbUri: getEventThumbImage(event), closesAt: event.closesAt }] as const),
  );
}

/** A bet brings only a part of its event along. What other screens have fetched of it completes it. */
export function useEventExtras(bets: readonly Bet[]): ExtrasOfEvents {
  const client = useQueryClient();
  const [extras, setExtras] = useState<ExtrasOfEvents>(new Map());
  const ids = [...new Set(bets.filter((bet) => !isWhole(bet)).map(eventIdOf))].join();
  useLayoutEffect(() => {
    if (!ids) return;
    const look = () => setExtras(extrasOf(client, ids.split(',')));
    look();
    return client.getQueryCache().subscribe((change) => {
      if (change.type !== 'updated' || change.action.type !== 'success') return;
      const { queryKey, state } = change.query;
      if (queryKey[0] === list[0] && state.dataUpdateCount === 1) look();
    });
  }, [client, ids]);
  return extras;
}
