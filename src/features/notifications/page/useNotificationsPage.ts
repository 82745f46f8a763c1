import { useIsFocused, useNavigation } from '@react-navigation/native';
import { useQueryClient } from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { useOuvrirProfil } from '#/core/navigation/useOuvrirProfil';
import type { Notification } from '#/core/notifications/mergeNotifications';
import { useMaintenantMinute } from '#/core/useMaintenantMinute';
import { useMarkAllAsRead, useMarquerLues } from '#/features/notifications/list/marks';
import {
  lignesDesPages,
  rognerALaPremierePage,
  useListeNotifications,
} from '#/features/notifications/list/notificationList';
import type { Filtre } from '#/features/notifications/look/families';
import { navigateFromNotification, pickId } from '#/features/notifications/navigateFromNotification';
import { typeNormalise } from '#/features/notifications/pushData';
import { useUnreadCount } from '#/features/notifications/unreadCount';
import { useNextPage } from '#/ui/lists/useNextPage';
import type { RowActions } from './ListRow';
import { listItems } from './listItems';
import { useAnswers } from './useAnswers';
import { useLookBack } from './useLookBack';

/** From anywhere else they lead to this page. */
const LEADS_HERE = /^FRIEND_(REQUEST|ACCEPTED)$/;

function useMarkRead() {
  const { mutate } = useMarquerLues();
  return (notifications: Notification[]) => {
    const unread = notifications.filter(({ read }) => !read).map(({ id }) => id);
    if (unread.length > 0) mutate(unread);
  };
}

function useOpenGroups() {
  const [openIds, setOpenIds] = useState<ReadonlySet<string>>(new Set());
  const onBasculer = (id: string) =>
    setOpenIds((ids) => new Set(ids.has(id) ? [...ids].filter((one) => one !== id) : [...ids, id]));
  return { openIds, onBasculer };
}

export function useNotificationsPage(filtre: Filtre) {
  const { t } = useTranslation();
  const client = useQueryClient();
  const navigation = useNavigation();
  const now = useMaintenantMinute(useIsFocused());
  const list = useListeNotifications();
  const { data, isError, isFetchNextPageError, isFetching, hasNextPage, fetchNextPage, refetch } = list;
  const { onEndReached } = useNextPage(list);
  const { data: count, refetch: refetchCount } = useUnreadCount();
  const { mutate: markAll } = useMarkAllAsRead();
  const markRead = useMarkRead();
  const openProfile = useOuvrirProfil();
  const { openIds, onBasculer } = useOpenGroups();

  const notifications = lignesDesPages(data);
  const { challenges, waiting, sheet, refetch: refetchWaiting, ...answers } = useAnswers(notifications, markRead, now);
  const items = listItems({ notifications, challenges, waiting, filtre, now }, t);

  const { isShort, hasStopped, goOn } = useLookBack(filtre, { rows: items.length, pages: data?.pages.length ?? 0 });
  const looksBack = hasNextPage && !isFetching && !isError && isShort && !hasStopped;
  useEffect(() => {
    if (looksBack) fetchNextPage();
  }, [looksBack, fetchNextPage]);

  const goOnLooking = () => {
    goOn();
    fetchNextPage();
  };
  const onOuvrir = (notification: Notification) => {
    // The group as the filter shows it: what the member hasn't seen stays unread.
    const row = items.find(({ key }) => key === notification.id);
    const earlier = row?.genre === 'groupe' ? row.suite.map((line) => line.notification) : [];
    markRead([notification, ...earlier]);
    const { type, data } = notification;
    const memberId = LEADS_HERE.test(typeNormalise(type)) && pickId(data, 'actorId', 'fromUserId', 'userId');
    if (memberId) openProfile(memberId);
    else navigateFromNotification(navigation, type, data);
  };
  const actions: RowActions = { ...answers, maintenant: now, openIds, onBasculer, onOuvrir };

  return {
    items,
    actions,
    sheet,
    isLoaded: data !== undefined,
    hasMore: hasNextPage,
    hasFailed: isError && !isFetching,
    hasNextFailed: isFetchNextPageError && !isFetching,
    unread: count ?? notifications.filter(({ read }) => !read).length,
    markAll: () => markAll(),
    /** There are more, further back than the list looks by itself. */
    lookFurther: hasNextPage && hasStopped && !isFetching ? goOnLooking : undefined,
    loadMore: hasStopped ? undefined : onEndReached,
    retry: () => void (isFetchNextPageError ? fetchNextPage() : refetch()),
    refresh: () => {
      rognerALaPremierePage(client);
      return Promise.all([refetch(), refetchCount(), refetchWaiting()]);
    },
  };
}
