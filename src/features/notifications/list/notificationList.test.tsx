import { act, renderHook, waitFor } from '@testing-library/react-native';
import { answerRequests } from '#/core/api/testAnswers';
import { getNotificationsPage } from '#/core/notifications/getNotificationsPage';
import { memberOf, newClient } from '#/core/session/testMember';
import { getUnreadCount, useUnreadCount } from '#/features/notifications/unreadCount';
import { useMarkAllAsRead, useMarquerLues } from './marks';
import { lignesDesPages, useListeNotifications } from './notificationList';

beforeAll(() => void jest.spyOn(console, 'log').mockImplementation(() => {}));

test.each([
  [
    { data: [{ id: 'a' }], meta: { hasMore: true, nextCursor: '', total: 9 } },
    { hasMore: false, nextCursor: null, total: 9 },
  ],
  [
    { data: [], meta: { hasMore: true, nextCursor: 'a' } },
    { hasMore: true, nextCursor: 'a' },
  ],
  [[{ id: 'a', isRead: true }, null, {}], { items: [{ id: 'a', read: true }], hasMore: false, total: 1 }],
])('the page %j', async (body, page) => {
  answerRequests(() => ({ body }));
  expect(await getNotificationsPage()).toMatchObject(page);
});

test.each([
  [{ count: 3 }, 3],
  [7, 7],
  [{ count: '3' }, 0],
])('the count %j is %d', async (body, count) => {
  answerRequests(() => ({ body }));
  expect(await getUnreadCount()).toBe(count);
});

/** Three unread notifications on a server that refuses every mark, once it is let to answer. */
async function openList() {
  const { promise: refusal, resolve } = Promise.withResolvers<{ status: number }>();
  answerRequests(({ method, url }) => {
    if (method === 'patch') return refusal;
    return { body: url === '/notifications' ? ['a', 'b', 'c', 'a'].map((id) => ({ id })) : { count: 3 } };
  });
  const { result } = await renderHook(
    () => ({
      rows: lignesDesPages(useListeNotifications().data),
      count: useUnreadCount().data,
      some: useMarquerLues().mutate,
      all: useMarkAllAsRead().mutate,
    }),
    { wrapper: memberOf(newClient()) },
  );
  const shows = (unread: string, count: number) =>
    waitFor(() => {
      const { rows, count: shown } = result.current;
      expect([rows.flatMap(({ id, read }) => (read ? [] : id)).join(''), shown]).toEqual([unread, count]);
    });
  await shows('abc', 3);
  return { marks: result.current, shows, refuse: () => act(async () => resolve({ status: 400 })) };
}

type Marks = Awaited<ReturnType<typeof openList>>['marks'];

test.each<[string, (marks: Marks) => void, string, string]>([
  ['some', ({ some }) => some(['a', 'a', 'b']), 'c', 'abc'],
  ['all', ({ all }) => all(), '', 'abc'],
])('marking %s shows at once, and the server has the last word', async (_which, mark, atOnce, afterFailure) => {
  const { marks, shows, refuse } = await openList();
  await act(async () => mark(marks));
  await shows(atOnce, atOnce.length);
  await refuse();
  await shows(afterFailure, 3);
});
