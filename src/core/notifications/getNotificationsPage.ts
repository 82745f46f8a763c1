import { apiClient } from '#/core/api/apiClient';
import { fieldsOf, numberOf, rowsOf, textOf } from '#/core/api/servedRows';
import { SILENTLY } from '#/core/api/silently';
import { devLog } from '#/core/devLog';
import { type NotificationPage, normaliserNotification } from './mergeNotifications';

export const TAILLE_PAGE_NOTIFICATIONS = 30;

function readPage(body: unknown): NotificationPage {
  const items = rowsOf(body)
    .filter(({ id }) => textOf(id))
    .map(normaliserNotification);
  const meta = fieldsOf(fieldsOf(body).meta);
  const nextCursor = textOf(meta.nextCursor) || null;
  return {
    items,
    nextCursor,
    hasMore: meta.hasMore === true && nextCursor !== null,
    total: numberOf(meta.total) ?? items.length,
  };
}

export const getNotificationsPage = (cursor?: string | null) =>
  apiClient
    .get<unknown>('/notifications', {
      ...SILENTLY,
      params: { limit: TAILLE_PAGE_NOTIFICATIONS, ...(cursor && { cursor }) },
    })
    .then(
      ({ data }) => readPage(data),
      (error: Error) => {
        devLog('[API] getNotificationsPage error:', error.message);
        throw error;
      },
    );
