import { type AxiosError, CanceledError, type InternalAxiosRequestConfig } from 'axios';
import { generationDeSession } from '#/core/session/generation';
import { storedSignIn } from '#/core/session/tokenStore';

/** What the client writes on a request. It travels with it and is seen again when the request fails. */
interface RequestMarks {
  _startTime?: number;
  /** The same on the phone's running clock, by which it counts time-outs. */
  _sentAt?: number;
  /** When it was sent for the first time. */
  _firstSent?: number;
  /** The session that sent the request first. Repeats and replays keep it. */
  _session?: string;
  /** Sent again after a refresh: a second 401 is final. */
  _retry?: boolean;
  _429Retried?: boolean;
  /** When it was sent, as the global states need it. */
  debutEtatsGlobaux?: number;
}

declare module 'axios' {
  interface AxiosRequestConfig extends RequestMarks {}
}

export type FailedRequest = AxiosError<{ message?: unknown; error?: unknown } | null> & {
  config: InternalAxiosRequestConfig;
};

// Generations change when a session ends, sign-ins when one begins: what was sent in between belongs to nobody.
export const currentSession = () => `${generationDeSession()}/${storedSignIn()}`;

export const isOfCurrentSession = ({ _session }: RequestMarks) => !_session || _session === currentSession();

/** How a request fails whose session is over: cancelled, which no screen tells the next member about. */
export const sessionOver = () => new CanceledError('The session that sent this request has ended');

/** Work of one session never goes out under the next one. */
export function holdToSession(config: RequestMarks) {
  config._session ??= currentSession();
  if (!isOfCurrentSession(config)) throw sessionOver();
}
