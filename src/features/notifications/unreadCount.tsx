import { queryOptions, useQuery } from '@tanstack/react-query';
import { createContext, type ReactNode, use } from 'react';
import { apiClient } from '#/core/api/apiClient';
import { fieldsOf, numberOf } from '#/core/api/servedRows';
import { SILENTLY } from '#/core/api/silently';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { devLog } from '#/core/devLog';
import { useSession } from '#/core/session/SessionContext';

export const getUnreadCount = (): Promise<number> =>
  apiClient.get<unknown>('/notifications/unread-count', SILENTLY).then(
    ({ data }) => numberOf(fieldsOf(data).count) ?? numberOf(data) ?? 0,
    (error: Error) => {
      devLog('[API] getUnreadCount error:', error.message);
      throw error;
    },
  );

export const unreadCountQuery = queryOptions({
  queryKey: queryKeys.notifications.unreadCount,
  queryFn: getUnreadCount,
  staleTime: QUERY_STALE_TIMES.notifications,
  gcTime: QUERY_GC_TIMES.transient,
  retry: 1,
});

export const useUnreadCount = () => useQuery({ ...unreadCountQuery, enabled: useSession().isAuthenticated });

const NotificationsContext = createContext({ unreadCount: 0, isLoading: false });

export function NotificationsProvider({ children }: { children: ReactNode }) {
  const { isAuthenticated } = useSession();
  const { data, isLoading } = useUnreadCount();
  const unreadCount = isAuthenticated ? (data ?? 0) : 0;
  return <NotificationsContext value={{ unreadCount, isLoading }}>{children}</NotificationsContext>;
}

/** The number on the bell. */
export const useNotificationsContext = () => use(NotificationsContext);
