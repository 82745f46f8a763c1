import { type QueryClient, useMutation, useQueryClient } from '@tanstack/react-query';
import { invalidate } from '#/core/cache/invalidate';
import { patchCaches } from '#/core/cache/optimistic';
import { patchQuery } from '#/core/cache/patchQuery';
import type { Notification, NotificationPage } from '#/core/notifications/mergeNotifications';
import { type NotificationPages, notificationKeys } from './notificationList';
import { markAllAsRead, markAsRead } from './notificationsApi';

const { liste, unreadCount } = notificationKeys;

/** Pages and rows that don't change stay the same objects, so that they aren't drawn again. */
function withRead(page: NotificationPage, ids?: ReadonlySet<string>) {
  const changes = ({ id, read }: Notification) => !read && (!ids || ids.has(id));
  if (!page.items.some(changes)) return page;
  return { ...page, items: page.items.map((row) => (changes(row) ? { ...row, read: true } : row)) };
}

/** Shows these as read, or all without a list. */
async function showAsRead(client: QueryClient, some?: readonly string[]) {
  const ids = some && new Set(some);
  const wasFetching = client.isFetching({ queryKey: liste }) > 0;
  await patchCaches(client, [liste], () => {
    patchQuery<number>(client, unreadCount, (count) => (ids ? Math.max(0, count - ids.size) : 0));
    patchQuery<NotificationPages>(client, liste, (list) => ({
      ...list,
      pages: list.pages.map((page) => withRead(page, ids)),
    }));
  });
  return { wasFetching };
}

const refetch = (client: QueryClient, listToo?: boolean) =>
  invalidate(client, unreadCount, ...(listToo ? [liste] : []));

async function markEach(ids: readonly string[]) {
  const marks = ids.map(markAsRead);
  await Promise.allSettled(marks);
  for (const mark of marks) await mark;
}

/** After a failure the row stays read until the list is next fetched. */
export function useMarkAsRead() {
  const client = useQueryClient();
  return useMutation({
    mutationFn: (id: string) => markAsRead(id),
    onMutate: (id) => showAsRead(client, [id]),
    onSettled: (_answer, failure, _id, before) => refetch(client, !failure && before?.wasFetching),
  });
}

export function useMarkAllAsRead() {
  const client = useQueryClient();
  return useMutation({
    mutationKey: ['notifications', 'markAllAsRead'],
    mutationFn: markAllAsRead,
    onMutate: () => showAsRead(client),
    onSettled: (_answer, failure, _none, before) => refetch(client, Boolean(failure) || before?.wasFetching),
  });
}

export function useMarquerLues() {
  const client = useQueryClient();
  return useMutation({
    mutationKey: ['notifications', 'markSomeAsRead'],
    mutationFn: markEach,
    onMutate: (ids) => showAsRead(client, ids),
    onSettled: (_answer, failure, _ids, before) => refetch(client, Boolean(failure) || before?.wasFetching),
  });
}
