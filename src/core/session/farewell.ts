import axios, { type CreateAxiosDefaults } from 'axios';
import { apiClient } from '#/core/api/apiClient';
import { getErrorStatus } from '#/core/api/apiErrors';
import { isRefreshRejectedByServer } from '#/core/api/unauthorized';
import { secureStore } from '#/platform/secureStore';
import { getRefreshToken, getToken } from './tokenStore';

const KEY = 'zebrolan_farewell';

interface Tokens {
  access: string | null;
  refresh: string | null;
}

/** Without what the app's client adds to each request: that speaks for whoever is signed in by now. */
const server = () => axios.create(apiClient.defaults as CreateAxiosDefaults);

const keep = (tokens: Tokens) => secureStore.setItem(KEY, JSON.stringify(tokens));

/** The session ends here without a word from the server, where its tokens would go on working. */
export const owesFarewell = async () => keep({ access: await getToken(), refresh: await getRefreshToken() });

async function renewed({ refresh }: Tokens) {
  const { data } = await server().post('/auth/refresh-token', { refreshToken: refresh });
  const tokens = { access: data.accessToken, refresh: data.refreshToken ?? refresh };
  // The server has forgotten the old ones.
  await keep(tokens);
  return tokens;
}

const end = ({ access }: Pick<Tokens, 'access'>) =>
  server().post('/auth/logout', undefined, { headers: { Authorization: `Bearer ${access}` } });

/** For a session that the server has opened and nobody wants any more. Never fails: its tokens are kept nowhere. */
export const declineSession = (access: string) => end({ access }).catch(() => {});

async function endOnServer(tokens: Tokens) {
  try {
    await end(tokens);
  } catch (failure) {
    if (getErrorStatus(failure) !== 401 || !tokens.refresh) throw failure;
    await end(await renewed(tokens));
  }
}

async function tryFarewell() {
  const stored = await secureStore.getItem(KEY).catch(() => null);
  if (!stored) return;
  try {
    await endOnServer(JSON.parse(stored));
  } catch (failure) {
    // Refused, the session is over already.
    if (!isRefreshRejectedByServer(failure)) return;
  }
  await secureStore.removeItem(KEY).catch(() => {});
}

let underWay: Promise<void> | null = null;

/** Ends on the server what has ended here. Never fails: what it can't reach stays for the next time. */
export function sayFarewell() {
  underWay ??= tryFarewell().finally(() => {
    underWay = null;
  });
  return underWay;
}
