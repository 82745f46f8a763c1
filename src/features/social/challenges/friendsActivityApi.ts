import { apiClient } from '#/core/api/apiClient';
import { path } from '#/core/api/path';

const PAGE = 20;

/** What friends did, newest first, as served. */
export async function getActivityFeed(limit = PAGE, offset = 0): Promise<{ activities: unknown[]; hasMore: boolean }> {
  return (await apiClient.get('/social/activity', { params: { limit, offset } })).data;
}

/** The member's record against one friend, as served. */
export async function getH2HStats(friendId: string): Promise<unknown> {
  return (await apiClient.get(path`/social/friends/${friendId}/h2h`)).data;
}

export async function getH2HHistory(friendId: string, page = 1, limit = PAGE): Promise<unknown> {
  return (await apiClient.get(path`/social/friends/${friendId}/h2h/history`, { params: { page, limit } })).data;
}
