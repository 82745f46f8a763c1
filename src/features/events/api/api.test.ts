import { answers, askedOf, event } from '#/features/events/testServer';
import { getCategories, getEvent, getEventPublicBets, searchEvents } from './eventsApi';
import { getEventSnapshots, getOddsHistory } from './marketApi';

test.each<[string, unknown, ids: string[], total: number]>([
  ['a list in a record', { data: [event('e1')], meta: { total: 25 } }, ['e1'], 25],
  ['a bare list', [event('e1'), event('e2')], ['e1', 'e2'], 2],
  ['a list of events', { events: [event('e1')], pagination: { total: 4 } }, ['e1'], 4],
  ['anything else', { events: 'none' }, [], 0],
])('events are read from %s', async (_case, body, ids, total) => {
  answers.set('/events', () => body);
  const { data, pagination } = await searchEvents();
  expect(data.map(({ id }) => id)).toEqual(ids);
  expect(pagination).toEqual({ total, limit: 10, offset: 0, hasMore: ids.length < total });
});

test('only what narrows a search is sent, as text', async () => {
  const none = { search: '', offset: 0, hasBets: false, thematic: undefined };
  answers.set('/events', () => ({ data: Array(5).fill(event('e')), meta: { total: 25 } }));
  await searchEvents({ ...none, status: 'OPEN', featured: false });
  expect((await searchEvents({ offset: 20, hasBets: true, limit: 5 })).pagination.hasMore).toBe(false);
  expect(askedOf('/events').slice(-2)).toEqual([
    { status: 'OPEN', featured: 'false' },
    { offset: '20', hasBets: 'true', limit: '5' },
  ]);
});

test('a failure says what to show and keeps its status; categories never fail', async () => {
  answers.set('/events/e%2F1', () => 404).set('/events/categories', () => 500);
  await expect(getEvent('e/1')).rejects.toMatchObject({ status: 404, message: expect.stringContaining('erreur') });
  expect(await getCategories()).toContain('Musique');
});

test('public bets: what can be read of them, and no further page without a cursor', async () => {
  const bet = { id: 'b1', issue: 'A', amount: '700', createdAt: 5, user: { id: 'm1', username: '' } };
  const items = [{ id: 'b0' }, null, bet, { ...bet, id: 'b2', amount: 'x', user: { id: 'm1', username: 'awa' } }];
  answers.set('/events/e1/bets', () => ({ items, nextCursor: '', hasMore: true }));
  expect(await getEventPublicBets('e1', 3, null)).toEqual({
    items: [
      { id: 'b1', issue: 'A', amount: 700, createdAt: '', user: null },
      { id: 'b2', issue: 'A', amount: 0, createdAt: '', user: { id: 'm1', username: 'awa', avatarUrl: null } },
    ],
    nextCursor: null,
    hasMore: false,
  });
  expect(askedOf('/events/e1/bets')).toEqual([{ limit: 3 }]);
});

test.each([[[{ totalBets: 3 }]], [{ snapshots: [{ totalBets: 3 }] }]])('the past of a market in %j', async (body) => {
  answers.set('/events/e1/snapshots', () => body);
  expect((await getEventSnapshots('e1')).snapshots).toMatchObject([{ totalBets: 3 }]);
});

test.each([
  [{ percentA: 62.5 }, 62.5],
  [{ oddsA: 1.5 }, 66.7],
  [{ percentA: 'x', oddsA: '2' }, 50],
  [{ oddsA: 0 }, 50],
  [{ percentA: null, oddsA: 2 }, 0],
])('the share of side A in %p is %p', async (snapshot, percentA) => {
  answers.set('/events/e1/odds-history', () => ({ more: 1, snapshots: [snapshot] }));
  expect(await getOddsHistory('e1')).toMatchObject({ more: 1, snapshots: [{ percentA, percentB: 50 }] });
});
