import { QueryClient } from '@tanstack/react-query';
import { findInQueryCache } from './findInQueryCache';
import { prechargerPageZero } from './prefetch';
import { queryKeys, sharedKeys } from './queryKeys';

const client = new QueryClient();
afterEach(() => client.clear());

test('a record is found in any list under the key, the first one winning', () => {
  client.setQueryData(queryKeys.events.odds('e1'), 7);
  client.setQueryData(queryKeys.events.resolved, null);
  client.setQueryData(sharedKeys.openEvents, { data: [null, { id: 'e1', from: 'open' }] });
  client.setQueryData(queryKeys.events.infinite({}), {
    pages: [{ data: [{ id: 'e1', from: 'pages' }] }, null, { data: [{ id: 'e2', from: 'pages' }, { id: 5 }] }],
  });
  client.setQueryData(queryKeys.events.categories, [{ id: 'e3', from: 'bare' }]);

  const found = (id: string | number | undefined) =>
    findInQueryCache<{ from: string }>(client, queryKeys.events.list, id)?.from;
  expect([found('e1'), found('e2'), found('e3')]).toEqual(['open', 'pages', 'bare']);
  expect([found('5'), found(''), found(0), found(undefined)]).toEqual([undefined, undefined, undefined, undefined]);
});

test('the newest page is fetched only for a chat of which nothing is there, and a failure is silent', async () => {
  const { messagesInfinite } = queryKeys.conversations;
  const [empty, known, refused] = [messagesInfinite('c1'), messagesInfinite('c2'), messagesInfinite('c3')];
  client.setQueryData(known, { pages: ['old'], pageParams: [null] }, { updatedAt: 1 });
  const fetchPage = jest.fn(async () => 'new');
  await prechargerPageZero(client, empty, fetchPage, 60_000);
  await prechargerPageZero(client, known, fetchPage, 60_000);
  await prechargerPageZero(client, refused, () => Promise.reject(new Error('offline')), 60_000);

  expect(fetchPage).toHaveBeenCalledTimes(1);
  expect(client.getQueryData(empty)).toHaveProperty('pages', ['new']);
  expect(client.getQueryData(known)).toHaveProperty('pages', ['old']);
});
