import { queryOptions } from '@tanstack/react-query';
import { apiClient } from '#/core/api/apiClient';
import { isRow } from '#/core/api/servedRows';
import { SILENTLY } from '#/core/api/silently';
import { QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';

/** What a switch is while the server says nothing of it. */
export const SWITCH_DEFAULTS = {
  pushEnabled: true,
  inAppEnabled: true,
  notifEventEnabled: true,
  notifSocialEnabled: true,
  notifProgressionEnabled: true,
  notifConversionEnabled: false,
  notifReengagementEnabled: false,
};

export type NotificationPreferences = Partial<typeof SWITCH_DEFAULTS> & { timezone?: string };

const ROUTE = '/notifications/preferences';

export async function getNotificationPreferences(): Promise<NotificationPreferences> {
  const { data } = await apiClient.get<unknown>(ROUTE);
  if (!isRow(data)) throw new Error('The notification preferences are unreadable.');
  return data;
}

export const updateNotificationPreferences = async (patch: NotificationPreferences) =>
  (await apiClient.patch<unknown>(ROUTE, patch, SILENTLY)).data;

export const notificationPreferencesQuery = queryOptions({
  queryKey: queryKeys.settings.notificationPreferences,
  queryFn: getNotificationPreferences,
  staleTime: QUERY_STALE_TIMES.settings,
});
