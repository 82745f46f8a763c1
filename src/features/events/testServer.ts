import { AxiosError, type InternalAxiosRequestConfig } from 'axios';
import { apiClient } from '#/core/api/apiClient';
import type { Event } from './event';

// The server's side of the events for tests: everything above the network is the app's own.

type Params = Record<string, string | number | undefined>;
type Answer = (params: Params) => unknown;

/** How the server answers, by path: a number is a refusal with that status. Anything else is an empty success. */
export const answers = new Map<string, Answer>();
/** What it was asked, such as ["/events", { limit: "20" }]. */
export const asked: [string, Params][] = [];

const sentParams = (params: Params = {}) =>
  Object.fromEntries(Object.entries(params).filter(([, value]) => value !== undefined));

apiClient.defaults.adapter = async (config: InternalAxiosRequestConfig) => {
  const [url, params] = [config.url ?? '', sentParams(config.params)];
  asked.push([url, params]);
  const data = (await answers.get(url)?.(params)) ?? {};
  const status = typeof data === 'number' ? data : 200;
  const response = { status, data, statusText: '', headers: {}, config };
  if (status < 400) return response;
  throw new AxiosError('Refused', 'ERR_BAD_REQUEST', config, null, response);
};

export const askedOf = (url: string) => asked.filter(([one]) => one === url).map(([, params]) => params);

export const event = (id: string, fields: Partial<Event> = {}): Event => ({ id, title: id, status: 'OPEN', ...fields });
