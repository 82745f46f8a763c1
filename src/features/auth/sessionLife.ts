import { resetRefreshState } from '#/core/api/apiClient';
import { effacerTousLesBrouillons } from '#/core/cache/drafts';
import { persister } from '#/core/cache/persistence';
import { queryClient } from '#/core/cache/queryClient';
import { queryKeys } from '#/core/cache/queryKeys';
import { marquerDeconnexionVolontaire } from '#/core/session/globalStates';
import { forgetMemberKeys } from '#/core/session/memberKeys';
import { purgerEtatsDeSession } from '#/core/session/purge';
import { oublierSoldeServi } from '#/core/session/servedBalance';
import { purgerGlissade } from '#/core/session/swipeDeferral';
import {
  clearAuthData,
  getRefreshToken,
  getToken,
  getUser,
  markHasAccount,
  saveRefreshToken,
  saveToken,
  saveUser,
} from '#/core/session/tokenStore';
import { clearLastSyncTime } from '#/core/sync/lastSync';
import { removePushTokenFromServer } from '#/features/notifications/pushRegistration';
import { keyValue } from '#/platform/keyValue';
import { monitoring } from '#/platform/monitoring';
import { isTokenExpired } from './accessToken';
import { logout as closeOnServer, getMe } from './authApi';
import {
  ecrireEtapeOnboarding,
  etapeALaConnexion,
  lireEtapeOnboarding,
  type OnboardingStep,
  reconcilierEtapeOnboarding,
} from './onboardingStep';
import { prefetchAfterLogin } from './prefetchAfterLogin';
import type { AuthUser } from './session';

/** An open session, all of it at once: the first screen depends on the step. */
export interface Session {
  token: string;
  user: AuthUser;
  etapeOnboarding: OnboardingStep;
}

const ONBOARDING_COMPLETED = '@zebrolan_onboarding_completed';

const fetchMe = (staleTime: number) => () =>
  queryClient.fetchQuery({ queryKey: queryKeys.auth.me, queryFn: getMe, staleTime });

const seedBalance = ({ balance = 0 }: AuthUser) => queryClient.setQueryData(queryKeys.user.balance, balance);

/** This device has held an account: signed out, it offers the sign-in rather than the welcome. */
export async function markOnboardingCompleted() {
  await keyValue.setItem(ONBOARDING_COMPLETED, 'true').catch(() => {});
  await markHasAccount();
}

async function readStoredSession(): Promise<Session | null> {
  const [token, user] = await Promise.all([getToken(), getUser<AuthUser>()]);
  if (!token || !user) return null;
  if (isTokenExpired(token) && !(await getRefreshToken())) {
    await clearAuthData();
    return null;
  }
  return { token, user, etapeOnboarding: await lireEtapeOnboarding(user.id) };
}

/** The session that the last run left, or none. Never fails. */
export async function restoreSession(): Promise<Session | null> {
  monitoring.startSpan('storage.auth.hydrate', 'db');
  const session = await readStoredSession().catch(() => null);
  monitoring.endSpan('storage.auth.hydrate');
  if (!session) return null;
  seedBalance(session.user);
  monitoring.setUser({ id: session.user.id, username: session.user.username });
  reconcilierEtapeOnboarding(session.user.id, fetchMe(300_000));
  prefetchAfterLogin(queryClient);
  return session;
}

export interface OpeningOptions {
  /** Where to start, when the caller knows; null for the tabs. */
  etapeOnboarding?: OnboardingStep;
  /** Runs once the tokens are stored and before anybody sees the session. */
  avantOuverture?: () => Promise<unknown>;
}

/** Stores a new session and answers it once it can be shown. */
export async function openSession(
  token: string,
  refreshToken: string | undefined,
  user: AuthUser,
  { etapeOnboarding, avantOuverture }: OpeningOptions = {},
): Promise<Session> {
  resetRefreshState();
  // A session that ended without a sign-out may have left the server state of somebody else.
  queryClient.clear();
  await saveToken(token);
  if (refreshToken) await saveRefreshToken(refreshToken);
  await avantOuverture?.();
  const step = etapeOnboarding === undefined ? await etapeALaConnexion(user.id, fetchMe(0)) : etapeOnboarding;
  if (etapeOnboarding) await ecrireEtapeOnboarding(user.id, etapeOnboarding);
  await saveUser(user);
  seedBalance(user);
  monitoring.setUser({ id: user.id, username: user.username });
  await markOnboardingCompleted();
  prefetchAfterLogin(queryClient);
  return { token, user, etapeOnboarding: step };
}

/** Leaves nothing of the member behind on this device but that an account was used on it. */
export async function wipeSession() {
  await persister.removeClient();
  await clearLastSyncTime();
  purgerGlissade();
  purgerEtatsDeSession();
  oublierSoldeServi(queryClient);
  queryClient.clear();
  await Promise.all([effacerTousLesBrouillons(), forgetMemberKeys()]);
  monitoring.setUser(null);
}

/** Tells the server, if it can be reached. A refresh refused meanwhile is no surprise worth a page. */
export async function leaveServer() {
  marquerDeconnexionVolontaire(true);
  try {
    await removePushTokenFromServer();
    await closeOnServer();
    await clearAuthData();
  } finally {
    marquerDeconnexionVolontaire(false);
  }
}
