import type { AxiosRequestConfig } from 'axios';
import { apiClient } from '#/core/api/apiClient';
import type { Event } from './event';
import { readEvents } from './readEvent';

interface PublicEventsQuery {
  featured?: boolean;
  /** Keys joined by commas. */
  thematics?: string;
  limit?: number;
}

/** Open events for those who haven't signed in, with the shares of their outcomes. */
export async function requestPublicEvents(params: PublicEventsQuery, config?: AxiosRequestConfig): Promise<Event[]> {
  const { data } = await apiClient.get('/events/public', { ...config, params });
  return readEvents(data?.data);
}
