import type { InfiniteData, QueryClient } from '@tanstack/react-query';
import { isRow } from '#/core/api/servedRows';
import { patchQueries, patchQuery } from '#/core/cache/patchQuery';
import { queryKeys, sharedKeys } from '#/core/cache/queryKeys';
import { readAgain, readAgainExactly } from '#/core/cache/readAgain';

const { bets, events, leaderboard } = queryKeys;

/** What the server says of one side of an event, or of one of its outcomes. Amounts are in hundredths. */
interface SideOdds {
  totalAmount?: number;
}

export interface OddsUpdate {
  eventId: string;
  issueA: SideOdds;
  issueB: SideOdds;
  totalPool?: number;
  byOutcome?: { outcomeId: string; code: string; totalAmount: number; betCount: number }[];
}

interface Outcome {
  code: string;
  isWinner?: boolean;
}

interface CachedEvent {
  id: string;
  status?: string;
  winningIssue?: string;
  outcomes?: Outcome[];
}

interface EventList {
  data: CachedEvent[];
}

export interface EventResolved {
  eventId: string;
  winningIssue?: string;
}

export interface EventStatusChanged {
  eventId: string;
  status: string;
}

/** The odds as their query holds them. */
export function cotesDepuisMessage({ issueA, issueB, totalPool, byOutcome }: OddsUpdate) {
  return { issueA, issueB, totalPool, ...(Array.isArray(byOutcome) && { byOutcome: byOutcome.filter(isRow) }) };
}

export function oddsUpdated(client: QueryClient, eventId: string, message: OddsUpdate) {
  if (message.eventId === eventId) client.setQueryData(events.odds(eventId), cotesDepuisMessage(message));
}

export function poolPhaseCompleted(client: QueryClient, eventId: string) {
  readAgain(client, events.detail(eventId), bets.resolved, leaderboard.myStats);
  readAgainExactly(client, bets.all);
}

/** The event has entered another phase: its odds and all else about it may have changed. */
export function phaseChanged(client: QueryClient, eventId: string) {
  readAgain(client, events.detail(eventId));
}

export function evenementResolu<E extends CachedEvent>(
  event: E | undefined,
  { winningIssue }: Pick<EventResolved, 'winningIssue'>,
) {
  if (!event) return undefined;
  const resolved = { ...event, status: 'RESOLVED', winningIssue };
  if (!event.outcomes || !winningIssue) return resolved;
  return {
    ...resolved,
    outcomes: event.outcomes.map((outcome) => ({ ...outcome, isWinner: outcome.code === winningIssue })),
  };
}

export function eventResolved(client: QueryClient, message: EventResolved) {
  patchQuery<CachedEvent>(client, events.detail(message.eventId), (event) => evenementResolu(event, message));
  // The push doesn't say when, and a lost bet can be disputed for a while from then on.
  readAgainExactly(client, events.detail(message.eventId), bets.all);
  readAgain(client, bets.resolved, leaderboard.myStats, bets.history, events.resolved);
}

const withFields = (list: EventList, eventId: string, fields: Partial<CachedEvent>): EventList =>
  Array.isArray(list?.data) && list.data.some(({ id }) => id === eventId)
    ? { ...list, data: list.data.map((event) => (event.id === eventId ? { ...event, ...fields } : event)) }
    : list;

export function eventStatusChanged(client: QueryClient, { eventId, status }: EventStatusChanged) {
  patchQuery<CachedEvent>(client, events.detail(eventId), (event) => ({ ...event, status }));
  patchQuery<EventList>(client, sharedKeys.openEvents, (list) => withFields(list, eventId, { status }));
  patchQueries<InfiniteData<EventList>>(client, sharedKeys.infiniteEvents, (list) =>
    Array.isArray(list.pages)
      ? { ...list, pages: list.pages.map((page) => withFields(page, eventId, { status })) }
      : list,
  );
}

export function newEvent(client: QueryClient) {
  readAgain(client, events.list);
}
