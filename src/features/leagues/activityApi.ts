import { apiClient } from '#/core/api/apiClient';
import { path } from '#/core/api/path';
import { isRow, textOf } from '#/core/api/servedRows';
import {
  type GroupActivityItem,
  type GroupActivityPage,
  type GroupBet,
  type GroupEvent,
  normaliserMouvements,
  readGroupEvents,
  readOffsetPage,
  readRows,
} from './activity';
import { unwrapped } from './group';
import { ask, unreadable } from './leagueRequests';

const offsetPage =
  <Item>(list: string) =>
  (id: string, limit = 20, offset = 0) =>
    ask(apiClient.get(path`/groups/${id}/${list}`, { params: { limit, offset } }), (body) =>
      readOffsetPage<Item>(body, limit, offset),
    );

export const getGroupActivity = offsetPage<GroupActivityItem>('activity');

export const getGroupBets = offsetPage<GroupBet>('bets');

export const getGroupEvents = (id: string): Promise<GroupEvent[]> =>
  ask(apiClient.get(path`/groups/${id}/events`), readGroupEvents);

const EVENT_ORDERS = { recent: 'lastActivity', mostStaked: 'mostStaked', closingSoon: 'closingSoon' } as const;

export type ActivitySort = keyof typeof EVENT_ORDERS;

export interface ActivityOptions {
  sort?: ActivitySort;
  eventsCursor?: string;
  movementsCursor?: string;
  eventsLimit?: number;
  movementsLimit?: number;
}

function readOverview(body: unknown): GroupActivityPage {
  if (!isRow(body)) unreadable();
  const page = unwrapped(body);
  const eventsCursor = textOf(page.eventsCursor) || undefined;
  const movementsCursor = textOf(page.movementsCursor) || undefined;
  return {
    events: readGroupEvents(page.events),
    movements: normaliserMouvements(readRows<GroupActivityItem>(page.movements)),
    eventsCursor,
    movementsCursor,
    hasMoreEvents: eventsCursor !== undefined,
    hasMoreMovements: movementsCursor !== undefined,
  };
}

export function getGroupActivityOverview(id: string, { sort = 'recent', ...paging }: ActivityOptions = {}) {
  const given = Object.entries(paging).filter(([, value]) => value);
  const params = { eventsSort: EVENT_ORDERS[sort], ...Object.fromEntries(given) };
  return ask(apiClient.get(path`/groups/${id}/activity-overview`, { params }), readOverview);
}
