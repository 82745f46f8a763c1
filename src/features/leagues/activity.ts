import { fieldsOf, isRow, numberOf, type Row, rowsOf } from '#/core/api/servedRows';
import type { Event } from '#/features/events/event';
import { dropMistyped } from './servedTypes';

// Amounts are in hundredths of a ZUV. A league that hides names or amounts leaves them out, or serves null.

interface Bettor {
  userId: string;
  username: string;
  avatarUrl: string | null;
}

/** An event as one league sees it. What it lacks is read from `event`. */
export interface GroupEvent extends Partial<Pick<Event, 'id' | 'title' | 'imageUrl' | 'issueA' | 'issueB' | 'status'>> {
  eventId?: string;
  closesAt?: string | null;
  outcomeCount?: number;
  groupStats?: {
    amountA?: number | null;
    amountB?: number | null;
    totalAmount?: number | null;
    countA?: number;
    countB?: number;
    totalBets?: number;
    uniqueBettors?: number;
    /** Older names. */
    issueAAmount?: number | null;
    issueBAmount?: number | null;
    issueACount?: number;
    issueBCount?: number;
    total?: number;
  } | null;
  recentBettors?: (Bettor & { side: 'A' | 'B' })[];
  event?: Event;
}

export interface GroupBet extends Bettor {
  eventId: string;
  issue: string;
}

export interface GroupActivityItem extends Partial<Bettor> {
  id: string;
  type: 'BET_PLACED' | 'BET_WON' | 'BET_LOST' | 'AGGREGATED_BETS';
  /** Of grouped bets, like `count` and `totalAmount`. */
  users?: Omit<Bettor, 'userId'>[];
  count?: number;
  totalAmount?: number;
  eventId?: string;
  eventTitle?: string;
  issueLabel?: string;
  amount?: number;
  profit?: number;
  /** Empty when the server tells no time. */
  createdAt: string;
}

export interface GroupActivityPage {
  events: GroupEvent[];
  movements: GroupActivityItem[];
  eventsCursor?: string;
  movementsCursor?: string;
  hasMoreEvents: boolean;
  hasMoreMovements: boolean;
}

export interface GroupOffsetPage<Item> {
  data: Item[];
  pagination: { total: number; limit: number; offset: number; hasMore: boolean };
}

type ServedMovement = Omit<GroupActivityItem, 'id' | 'createdAt'> & {
  id?: unknown;
  createdAt?: string | null;
  untilISO?: string | null;
};

/** Gives the movements of one page a time and an id of their own. */
export function normaliserMouvements(movements: readonly ServedMovement[]): GroupActivityItem[] {
  const seen = new Map<string, number>();
  return movements.map((movement) => {
    const { id, type, eventId = '', userId = '' } = movement;
    const createdAt = movement.createdAt ?? movement.untilISO ?? '';
    if (typeof id === 'string' && id) return { ...movement, id, createdAt };
    const base = ['mv', type, eventId, userId, createdAt].join('-');
    const before = seen.get(base) ?? 0;
    seen.set(base, before + 1);
    return { ...movement, id: before === 0 ? base : `${base}-${before}`, createdAt };
  });
}

const TEXTS = [
  ...['title', 'imageUrl', 'issueA', 'issueB', 'issueLabel', 'eventTitle', 'userId', 'username', 'avatarUrl'],
  ...['eventId', 'status', 'closesAt', 'createdAt', 'category', 'subcategory', 'thematic'],
];

const holdsTexts = (row: Row) => TEXTS.every((field) => row[field] == null || typeof row[field] === 'string');

const isDrawable = (row: Row) =>
  holdsTexts(row) &&
  holdsTexts(fieldsOf(row.event)) &&
  [row.recentBettors, row.users].every(
    (people) => people == null || (Array.isArray(people) && people.every((one) => isRow(one) && holdsTexts(one))),
  );

const ROW_TYPES = {
  number: ['amount', 'totalAmount', 'count', 'profit', 'outcomeCount'],
  row: ['groupStats', 'event'],
};

/** Events, bets or movements, without those that no card could draw. */
export const readRows = <Item>(body: unknown) =>
  rowsOf(body).flatMap((row) => (isDrawable(row) ? (dropMistyped(row, ROW_TYPES) as Item) : []));

const FROM_EVENT = ['title', 'imageUrl', 'issueA', 'issueB', 'closesAt', 'status'] as const;

/** A league's own fields come first; the event that is served with them fills in the others. */
function completed(served: GroupEvent): GroupEvent {
  const { event, groupStats } = served;
  if (groupStats) dropMistyped(groupStats, { number: Object.keys(groupStats) });
  return event
    ? { ...served, ...Object.fromEntries(FROM_EVENT.map((field) => [field, served[field] ?? event[field]])) }
    : served;
}

export const readGroupEvents = (body: unknown) => readRows<GroupEvent>(body).map(completed);

export function readOffsetPage<Item>(body: unknown, limit: number, offset: number): GroupOffsetPage<Item> {
  const { meta, pagination } = fieldsOf(body);
  const data = readRows<Item>(body);
  const total = numberOf(fieldsOf(meta).total) ?? numberOf(fieldsOf(pagination).total) ?? data.length;
  return { data, pagination: { total, limit, offset, hasMore: offset + data.length < total } };
}
