import { type InfiniteData, QueryClient } from '@tanstack/react-query';
import { queryKeys } from '#/core/cache/queryKeys';
import { fusionnerInstantane, type NotificationPage, normaliserNotification } from './mergeNotifications';

const { liste } = queryKeys.notifications;
const served = (id: string, hour: number, more = {}) => ({ id, createdAt: `2026-05-01T${hour}:00:00Z`, ...more });
const page = (hasMore: boolean, ...items: object[]) => ({ items: items.map(normaliserNotification), hasMore });

/** The ids of each page after the merge, `*` marking what was read. */
function merged(pages: object[], items: object[]) {
  const client = new QueryClient();
  client.setQueryData(liste, { pages, pageParams: [] });
  fusionnerInstantane(client, items);
  const list = client.getQueryData<InfiniteData<NotificationPage>>(liste);
  return list?.pages.map(({ items }) => items.map(({ id, read }) => (read ? `${id}*` : id)).join(' '));
}

test.each<[string, object[], object[], string[]]>([
  [
    'known ones are refreshed where they stand, new ones come in by their time',
    [page(true, served('d', 14), served('b', 12)), page(false, served('a', 11))],
    [served('a', 11, { isRead: true }), served('c', 13), served('e', 15)],
    ['e d c b', 'a*'],
  ],
  ['one older than the first page waits for its own', [page(true, served('b', 12))], [served('a', 11)], ['b']],
  ['a list without more takes all', [page(false, served('b', 12))], [served('a', 11)], ['b a']],
  ['one without a time is left out', [page(false, served('b', 12))], [{ id: 'a' }], ['b']],
  [
    'what is no notification, too',
    [page(false, served('b', 12))],
    [served({} as string, 13), served('c', 13)],
    ['c b'],
  ],
])('%s', (_, pages, items, expected) => {
  expect(merged(pages, items)).toEqual(expected);
});

test('a list that nobody has opened stays unfetched', () => {
  const client = new QueryClient();
  fusionnerInstantane(client, [served('a', 11)]);
  expect(client.getQueryData(liste)).toBeUndefined();
});
