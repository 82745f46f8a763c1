import '#/features/betting/queries/betQueries';
import { QueryClient } from '@tanstack/react-query';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys, sharedKeys } from '#/core/cache/queryKeys';
import { betMatched, betPlaced, lotFormed } from './bets';
import { eventResolved, eventStatusChanged, oddsUpdated } from './events';
import { groupRead, memberLeft } from './groups';
import { balanceUpdated, unreadCounted } from './member';

let client: QueryClient;
beforeEach(() => {
  client = new QueryClient();
});

const keysInCache = () => client.getQueryCache().getAll().length;
const { bets, events, groups, notifications, predictions, social, user, wall } = queryKeys;

test('a matched bet shows its new state wherever it stands, however often the message comes', () => {
  const bet = { id: 'b1', issue: 'A', amount: 500 };
  const others = { id: 'b2', status: 'PENDING' };
  client.setQueryData(bets.all, [{ ...bet, status: 'PENDING' }, others]);
  client.setQueryData(bets.detail('b1'), { ...bet, status: 'PENDING' });
  const message = { betId: 'b1', bet: { status: 'MATCHED' } };
  betMatched(client, message);
  betMatched(client, message);

  const matched = { ...bet, status: 'MATCHED' };
  expect(client.getQueryData(bets.detail('b1'))).toEqual(matched);
  expect(client.getQueryData<unknown[]>(bets.all)).toEqual([matched, others]);
  expect(client.getQueryData<unknown[]>(bets.all)?.[1]).toBe(others);
  expect(client.getQueryState(bets.detail('b1'))?.isInvalidated).toBe(false);

  lotFormed(client, { betId: 'b1', eventId: 'e1', potentialWin: 900 });
  expect(client.getQueryData(bets.detail('b1'))).toEqual({ ...matched, potentialWin: 900 });
});

test.each([
  ['a part of it is not there yet', { status: 'MATCHED' }, undefined],
  ['enough of it is shown', { status: 'MATCHED', issue: 'A', amount: 500 }, { id: 'new', amount: 500 }],
])('of a bet that no list knows, %s', (_case, bet, shown) => {
  client.setQueryData(bets.all, [{ id: 'b1' }]);
  betMatched(client, { betId: 'new', bet });
  const known = client.getQueryData(bets.detail('new'));
  if (shown) expect(known).toMatchObject(shown);
  else expect(known).toBeUndefined();
  expect(client.getQueryState(bets.all)).toMatchObject({ data: [{ id: 'b1' }], isInvalidated: true });
});

test('a patch makes nothing fresher than it is', async () => {
  const age = Date.now() - 60_000;
  const queryKey = events.detail('e1');
  client.setQueryData(queryKey, { id: 'e1', status: 'OPEN' }, { updatedAt: age });
  await client.fetchQuery({ queryKey, queryFn: () => Promise.reject(new Error()), retry: false }).catch(() => {});
  eventStatusChanged(client, { eventId: 'e1', status: 'CLOSED' });
  expect(client.getQueryState(events.detail('e1'))).toMatchObject({
    data: { status: 'CLOSED' },
    dataUpdatedAt: age,
    isInvalidated: true,
    status: 'error',
  });
});

test('a message that goes has none of those below it drawn again', () => {
  const queryKey = ['live list'];
  const messages = ['m1', 'm2', 'm3'].map((id) => ({ id }));
  client.setQueryDefaults(queryKey, { structuralSharing: false });
  client.setQueryData(queryKey, messages);
  patchQuery<typeof messages>(client, queryKey, (all) => all.slice(1));
  expect(client.getQueryData<typeof messages>(queryKey)?.[0]).toBe(messages[1]);
});

test('what stands on an event that closes is read again, and nothing else', () => {
  const named = [bets.all, wall.list(), social.challenge('c1'), predictions.myList()];
  const others = [bets.detail('b2'), wall.list({ mine: true })];
  for (const key of named) client.setQueryData(key, { pages: [{ items: [{ event: { id: 'e1' } }] }] });
  for (const key of others) client.setQueryData(key, { pages: [{ items: [{ event: { id: 'e2' } }] }] });
  eventStatusChanged(client, { eventId: 'e1', status: 'CLOSED' });
  const old = client.getQueryCache().findAll({ predicate: ({ state }) => state.isInvalidated });
  expect(old.map(({ queryKey }) => queryKey)).toEqual(named);
});

test('the status of an event changes in every list that shows it', () => {
  const list = () => ({
    data: [
      { id: 'e1', status: 'OPEN' },
      { id: 'e2', status: 'OPEN' },
    ],
  });
  const closed = {
    data: [
      { id: 'e1', status: 'CLOSED' },
      { id: 'e2', status: 'OPEN' },
    ],
  };
  const searches = [events.infinite({ category: 'sport' }), events.infinite({})];
  client.setQueryData(sharedKeys.openEvents, list());
  for (const key of searches) client.setQueryData(key, { pages: [{ data: [] }, list()], pageParams: [0, 10] });
  client.setQueryData(events.infinite('odd'), 'another shape');
  eventStatusChanged(client, { eventId: 'e1', status: 'CLOSED' });

  expect(client.getQueryData(sharedKeys.openEvents)).toEqual(closed);
  for (const key of searches) expect(client.getQueryData(key)).toHaveProperty('pages', [{ data: [] }, closed]);
  expect(client.getQueryData(events.infinite('odd'))).toBe('another shape');
});

test('the news that an event has its result closes the bets, and tells no result that nobody has read', () => {
  const known = { id: 'e2', status: 'CLOSED', outcomes: [{ code: 'A' }, { code: 'B', isWinner: true }] };
  client.setQueryData(events.detail('e1'), { id: 'e1', status: 'OPEN' });
  client.setQueryData(events.detail('e2'), known);
  for (const eventId of ['e1', 'e2']) eventStatusChanged(client, { eventId, status: 'RESOLVED' });
  expect(client.getQueryData(events.detail('e1'))).toEqual({ id: 'e1', status: 'CLOSED' });
  expect(client.getQueryState(events.detail('e1'))?.isInvalidated).toBe(true);
  expect(client.getQueryData(events.detail('e2'))).toEqual({ ...known, status: 'RESOLVED' });
});

test('a resolved event names its winner, also in a search, whichever news comes first', () => {
  const event = { id: 'e1', status: 'CLOSED', outcomes: [{ code: 'A' }, { code: 'B' }] };
  const search = events.infinite({ search: 'finale' });
  client.setQueryData(events.detail('e1'), event);
  client.setQueryData(search, { pages: [{ data: [event] }], pageParams: [0] });
  eventResolved(client, { eventId: 'e1', winningIssue: 'B' });
  eventStatusChanged(client, { eventId: 'e1', status: 'RESOLVED' });
  const resolved = {
    id: 'e1',
    status: 'RESOLVED',
    winningIssue: 'B',
    outcomes: [
      { code: 'A', isWinner: false },
      { code: 'B', isWinner: true },
    ],
  };
  expect(client.getQueryData(events.detail('e1'))).toEqual(resolved);
  expect(client.getQueryData(search)).toHaveProperty('pages', [{ data: [resolved] }]);
});

test('odds are taken for the event on the screen alone', () => {
  const odds = { issueA: { totalAmount: 300 }, issueB: { totalAmount: 100 }, totalPool: 400 };
  oddsUpdated(client, 'e1', { eventId: 'e1', ...odds });
  oddsUpdated(client, 'e1', { eventId: 'e2', ...odds, totalPool: 9 });
  expect(client.getQueryData(events.odds('e1'))).toEqual(odds);
  expect(client.getQueryData(events.odds('e2'))).toBeUndefined();
});

test.each([
  ['by outcome', { byOutcome: [{ outcomeId: 'a', code: 'A', totalAmount: 300, betCount: 2 }] }, 2],
  ['by side', {}, 1],
])('odds that are told %s keep the waits that were served', (_how, told, betCount) => {
  const served = [{ outcomeId: 'a', code: 'A', totalAmount: 100, betCount: 1, estimatedWait: 90 }];
  client.setQueryData(events.odds('e1'), { totalPool: 100, byOutcome: served });
  oddsUpdated(client, 'e1', { eventId: 'e1', issueA: { totalAmount: 300 }, issueB: {}, totalPool: 300, ...told });
  expect(client.getQueryData(events.odds('e1'))).toMatchObject({
    totalPool: 300,
    byOutcome: [{ totalAmount: 300, betCount, estimatedWait: 90 }],
  });
});

test('the served balance is taken as it is, unless it is none', () => {
  balanceUpdated(client, { balance: 12_500 });
  balanceUpdated(client, { balance: '99' as never });
  expect(client.getQueryData(user.balance)).toBe(12_500);
});

test('a league is read by its member, not by somebody else', () => {
  client.setQueryData(groups.myGroups, [
    { id: 'g1', unreadCount: 4 },
    { id: 'g2', unreadCount: 2 },
  ]);
  const read = { groupId: 'g1', lastReadAt: '2026-05-01T10:00:00Z' };
  groupRead(client, 'me', { ...read, userId: 'awa' });
  groupRead(client, 'me', { groupId: 'g2' });
  expect(client.getQueryData(groups.myGroups)).toEqual([
    { id: 'g1', unreadCount: 4 },
    { id: 'g2', unreadCount: 2 },
  ]);
  groupRead(client, 'me', { ...read, userId: 'me' });
  expect(client.getQueryData(groups.myGroups)).toEqual([
    { id: 'g1', unreadCount: 0, lastReadAt: read.lastReadAt },
    { id: 'g2', unreadCount: 2 },
  ]);

  client.setQueryData(groups.members('g1'), [{ userId: 'me' }, { userId: 'awa' }]);
  memberLeft(client, { groupId: 'g1', userId: 'awa' });
  memberLeft(client, { groupId: 'g2', userId: 'me' });
  expect(client.getQueryData(groups.members('g1'))).toEqual([{ userId: 'me' }]);
});

test('messages about what no screen has fetched create nothing but counts and own bets', () => {
  eventStatusChanged(client, { eventId: 'e1', status: 'CLOSED' });
  eventResolved(client, { eventId: 'e1', winningIssue: 'A' });
  lotFormed(client, { betId: 'b1', eventId: 'e1', potentialWin: 900 });
  memberLeft(client, { groupId: 'g1', userId: 'awa' });
  unreadCounted(client, {});
  betPlaced(client, { eventId: 'e1' });
  expect(keysInCache()).toBe(0);
  unreadCounted(client, { count: 0 });
  betPlaced(client, { eventId: 'e1', myBetsOnEvent: [] });
  expect(client.getQueryData(notifications.unreadCount)).toBe(0);
  expect(client.getQueryData(bets.myEvent('e1'))).toEqual([]);
});
