import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { type EventStatusChanged, withStatus } from '#/core/live/events';
import type { EventOdds } from '#/features/events/odds';
import { reecrireEvenement } from './cachedLists';
import { statsDepuisCotes } from './statsDepuisCotes';

export type PushedOdds = EventOdds & { eventId?: string };

export function oddsPushed(client: QueryClient, prefix: QueryKey, message: PushedOdds) {
  if (!message.eventId) return;
  reecrireEvenement(client, prefix, message.eventId, (event) => statsDepuisCotes(event, message));
}

export function statusPushed(client: QueryClient, prefix: QueryKey, { eventId, status }: Partial<EventStatusChanged>) {
  if (!eventId || !status) return;
  reecrireEvenement(client, prefix, eventId, (event) => withStatus(event, status));
}
