import { apiClient } from '#/core/api/apiClient';
import { path } from '#/core/api/path';
import { SILENTLY } from '#/core/api/silently';

export async function markAsRead(id: string) {
  await apiClient.patch(path`/notifications/${id}/read`, undefined, SILENTLY);
}

export async function markAllAsRead() {
  await apiClient.patch('/notifications/read-all', undefined, SILENTLY);
}
