import type { QueryClient } from '@tanstack/react-query';
import { listOf, numberOf } from '#/core/api/servedRows';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys, sharedKeys } from '#/core/cache/queryKeys';
import { readAgain, readAgainExactly } from '#/core/cache/readAgain';
import { withStatus } from '#/core/live/events';
import { fusionnerInstantane } from '#/core/notifications/mergeNotifications';
import { mergeMessages } from './mergeMessages';
import { readUnlisted } from './readUnlisted';
import { recordReaders } from './recordReaders';
import type { ChangedBet, ChangedEvent, SyncDelta } from './syncApi';
import type { TakeBalance } from './watchBalance';
import type { TakeAnswer } from './watchWrites';

const SETTLED = ['WON', 'LOST', 'CANCELLED', 'REFUNDED'];
const { bets, conversations, events, notifications, wallet } = queryKeys;

const byId = <T extends { id: string }>(list: T[]) => new Map(list.map((item) => [item.id, item]));

/** Overlays what changed on the rows that are known; order and membership stay. */
const overlay = <T extends { id: string }>(
  rows: T[],
  changes: Map<string, Partial<T>>,
  join: (row: T, change: Partial<T> | undefined) => T,
): T[] => rows.map((row) => (changes.has(row.id) ? join(row, changes.get(row.id)) : row));

const withBet = <Known extends object>(known: Known, change: object | undefined) =>
  (recordReaders.bet({ ...known, ...change }) ?? known) as Known;

function mergeBets(client: QueryClient, changed: ChangedBet[], take: TakeAnswer) {
  if (changed.length === 0) return;
  const known = client.getQueryData<ChangedBet[]>(bets.all);
  const ids = new Set(known?.map(({ id }) => id));
  if (changed.every(({ id }) => ids.has(id))) {
    take(bets.all, () => patchQuery<ChangedBet[]>(client, bets.all, (list) => overlay(list, byId(changed), withBet)));
  } else readAgainExactly(client, bets.all);
  if (changed.some(({ status }) => SETTLED.includes(status))) {
    readAgain(client, bets.resolved);
    // A settled bet is no longer one of them, and would stand in both lists.
    readAgainExactly(client, bets.all);
  }
  for (const bet of changed) {
    const key = bets.detail(bet.id);
    take(key, () => patchQuery<object>(client, key, (whole) => withBet(whole, bet)));
  }
}

const withEvent = (known: ChangedEvent, { status, closesAt }: Partial<ChangedEvent> = {}) => ({
  ...(status === undefined ? known : withStatus(known, status)),
  ...(closesAt !== undefined && { closesAt }),
});

function mergeEvents(client: QueryClient, changed: ChangedEvent[], take: TakeAnswer) {
  if (changed.length === 0) return;
  take(sharedKeys.openEvents, () =>
    patchQuery<{ data?: ChangedEvent[] }>(client, sharedKeys.openEvents, (list) =>
      Array.isArray(list.data) ? { ...list, data: overlay(list.data, byId(changed), withEvent) } : list,
    ),
  );
  for (const event of changed) {
    const key = events.detail(event.id);
    take(key, () => patchQuery<ChangedEvent>(client, key, (whole) => withEvent(whole, event)));
    if (event.status === 'RESOLVED') readAgainExactly(client, key);
  }
}

/** Brings the cache up to date with what changed. Throws on a delta that lacks a part. */
export function mergeSnapshot(client: QueryClient, delta: SyncDelta, takeBalance: TakeBalance, take: TakeAnswer) {
  const { balance } = delta.wallet;
  takeBalance(balance, () => patchQuery<object>(client, wallet.overview, (whole) => ({ ...whole, balance })));
  mergeMessages(client, delta, 'dm');
  readAgainExactly(client, conversations.all);
  mergeMessages(client, delta, 'groups');
  const unread = numberOf(delta.notifications.unreadCount);
  take(notifications.unreadCount, () => client.setQueryData(notifications.unreadCount, unread));
  const items = listOf(delta.notifications.items);
  fusionnerInstantane(client, items);
  readUnlisted(client, items);
  mergeBets(client, delta.bets, take);
  mergeEvents(client, delta.events, take);
}
