import { answerRequests } from '#/core/api/testAnswers';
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

answerRequests(async ({ url = '', params: given }) => {
  const params = sentParams(given);
  asked.push([url, params]);
  const body = (await answers.get(url)?.(params)) ?? {};
  return typeof body === 'number' ? { status: body } : { body };
});

export const askedOf = (url: string) => asked.filter(([one]) => one === url).map(([, params]) => params);

export const event = (id: string, fields: Partial<Event> = {}): Event => ({ id, title: id, status: 'OPEN', ...fields });
