import { apiClient } from '#/core/api/apiClient';
import { path } from '#/core/api/path';
import { fieldsOf, isRow, listOf } from '#/core/api/servedRows';
import { asSent, readOrExplain } from '#/features/progression/requests';

interface LeaderboardParams {
  period?: string;
  sortBy?: string;
  limit?: number;
  offset?: number;
}

export interface LeaderboardPage {
  data: unknown[];
  meta: LeaderboardParams & { total?: number };
  myPosition: unknown;
}

export const getLeaderboard = (params: LeaderboardParams) =>
  readOrExplain(apiClient.get('/leaderboard', { params }), (body): LeaderboardPage => {
    const { data, meta, myPosition } = fieldsOf(body);
    const { period = 'weekly', sortBy = 'profit', limit = 50, offset = 0 } = params;
    return {
      data: listOf(data),
      meta: isRow(meta) ? meta : { total: 0, period, sortBy, limit, offset },
      myPosition: myPosition ?? null,
    };
  });

export const getMyStats = () => readOrExplain(apiClient.get('/leaderboard/my-stats'), asSent);

export const getUserLeaderboardStats = (userId: string) =>
  readOrExplain(apiClient.get(path`/leaderboard/user/${userId}/stats`), asSent);
