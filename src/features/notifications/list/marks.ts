import type { QueryClient } from '@tanstack/react-query';
import { getErrorStatus } from '#/core/api/apiErrors';
import { invalidate } from '#/core/cache/invalidate';
import { patchCaches } from '#/core/cache/optimistic';
import { patchQuery } from '#/core/cache/patchQuery';
import type { Notification, NotificationPage } from '#/core/notifications/mergeNotifications';
import { useWrite } from '#/core/write/useWrite';
import { i18n } from '#/i18n/i18n';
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

/** What the server says of the marks: of the list's, too, when it refused them or was answering for the list. */
const readMarks = (client: QueryClient, hasFailed: boolean, before: { wasFetching: boolean } | undefined) =>
  invalidate(client, unreadCount, ...(hasFailed || before?.wasFetching ? [liste] : []));

const unlessGone = (failure: unknown) => {
  if (getErrorStatus(failure) !== 404) throw failure;
};

async function markEach(ids: readonly string[]) {
  const marks = ids.map((id) => markAsRead(id).catch(unlessGone));
  await Promise.allSettled(marks);
  for (const mark of marks) await mark;
}

/** All have been read on another phone. */
export async function readElsewhere(client: QueryClient) {
  const { wasFetching } = await showAsRead(client);
  if (wasFetching) invalidate(client, liste);
}

/** Marks these as read. In passing: a failure is shown by the rows alone. */
export const useMarquerLues = () =>
  useWrite({
    mutationKey: ['notifications', 'markSomeAsRead'],
    mutationFn: markEach,
    canRepeat: true,
    onMutate: (ids, { client }) => showAsRead(client, ids),
    onSettled: (_answer, failure, _ids, before, { client }) => readMarks(client, Boolean(failure), before),
    refusal: null,
  });

export const useMarkAllAsRead = () =>
  useWrite({
    mutationKey: ['notifications', 'markAllAsRead'],
    mutationFn: markAllAsRead,
    canRepeat: true,
    onMutate: (_none, { client }) => showAsRead(client),
    onSettled: (_answer, failure, _none, before, { client }) => readMarks(client, Boolean(failure), before),
    refusal: () => i18n.t('refonte.notifications.echecToutLu'),
  });
