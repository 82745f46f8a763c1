import { type InfiniteData, infiniteQueryOptions, type QueryClient, useInfiniteQuery } from '@tanstack/react-query';
import { QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import type { NewestFirst } from '#/core/cache/pagedRows';
import { patchQuery } from '#/core/cache/patchQuery';
import { PERSIST_MAX_AGE } from '#/core/cache/persistence';
import { queryKeys } from '#/core/cache/queryKeys';
import { trimInfiniteFeedPages } from '#/core/cache/trimPages';
import { eachOnce } from '#/core/eachOnce';
import { getNotificationsPage } from '#/core/notifications/getNotificationsPage';
import type { NotificationPage } from '#/core/notifications/mergeNotifications';
import { useSession } from '#/core/session/SessionContext';

export type NotificationPages = InfiniteData<NotificationPage>;

export const notificationKeys = queryKeys.notifications;

export const optionsListeNotifications = infiniteQueryOptions({
  queryKey: notificationKeys.liste,
  queryFn: ({ pageParam }) => getNotificationsPage(pageParam),
  initialPageParam: null as string | null,
  getNextPageParam: ({ hasMore, nextCursor }) => (hasMore ? nextCursor : undefined),
  staleTime: QUERY_STALE_TIMES.notifications,
  gcTime: PERSIST_MAX_AGE,
  retry: 1,
  meta: { newestIn: 'items' } satisfies NewestFirst,
});

export const useListeNotifications = () =>
  useInfiniteQuery({ ...optionsListeNotifications, enabled: useSession().isAuthenticated });

/** Each notification once, where it stands first. */
export const lignesDesPages = (list: NotificationPages | undefined) =>
  eachOnce(list?.pages.flatMap(({ items }) => items) ?? []);

export const rognerALaPremierePage = (client: QueryClient) =>
  patchQuery<NotificationPages>(client, notificationKeys.liste, (list) => trimInfiniteFeedPages(list, 1));
