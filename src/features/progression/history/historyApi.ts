import { apiClient } from '#/core/api/apiClient';
import { path } from '#/core/api/path';
import { fieldsOf, listOf, numberOf } from '#/core/api/servedRows';
import { asSent, readOrExplain } from '#/features/progression/requests';

export interface HistoryPage {
  data: unknown[];
  pagination: { total: number; limit: number; offset: number; hasMore: boolean };
}

const getPage = (url: string, limit: number, offset: number) =>
  readOrExplain(apiClient.get(url, { params: { limit, offset } }), (body): HistoryPage => {
    const fields = fieldsOf(body);
    const data = listOf(Array.isArray(fields.data) ? fields.data : body);
    const total =
      numberOf(fieldsOf(fields.meta).total ?? fieldsOf(fields.pagination).total ?? fields.total) ?? data.length;
    return { data, pagination: { total, limit, offset, hasMore: offset + data.length < total } };
  });

export const getResolvedEvents = (limit = 20, offset = 0) => getPage('/events/resolved', limit, offset);

export const getBetHistory = (limit = 20, offset = 0) => getPage('/bets/history', limit, offset);

export const getEventResults = (eventId: string) =>
  readOrExplain(apiClient.get(path`/events/${eventId}/results`), asSent);
