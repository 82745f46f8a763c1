import { type ReactNode, useEffect } from 'react';
import { setOnUnauthorized } from '#/core/api/apiClient';
import { useStore } from '#/core/createStore';
import { subscribeNetwork } from '#/core/network/networkSnapshot';
import { SessionContext } from '#/core/session/SessionContext';
import { appState } from '#/platform/appState';
import { isInCall } from '#/platform/sound/owner';
import {
  definirEtapeOnboarding,
  endedByServer,
  login,
  loginWithTokens,
  logout,
  readMemberAgain,
  refreshBalance,
  restore,
  sessionStore,
  updateUser,
} from './sessionActions';
import { finishSignOut } from './sessionLife';
import { AuthContext } from './useAuth';

const actions = { login, loginWithTokens, logout, definirEtapeOnboarding, updateUser, refreshBalance };

export function AuthProvider({ children }: { children: ReactNode }) {
  const session = useStore(sessionStore);
  useEffect(() => {
    setOnUnauthorized(endedByServer);
    restore();
    // The app may stay open for days after a sign-out: the phone would go on showing that member's messages.
    const stop = subscribeNetwork(() => {
      if (sessionStore.read() === null) finishSignOut();
    });
    // The name, the address and the pictures: a link in a mail or another phone may have changed them meanwhile.
    const stopPhases = appState.subscribe((phase) => {
      // New terms would lie over the buttons of a call.
      if (phase === 'active' && sessionStore.read()) void (isInCall() ? refreshBalance() : readMemberAgain());
    });
    return () => {
      stop();
      stopPhases();
      setOnUnauthorized(null);
    };
  }, []);
  const value = {
    user: session?.user ?? null,
    token: session?.token ?? null,
    isLoading: session === undefined,
    isAuthenticated: Boolean(session),
    etapeOnboarding: session?.etapeOnboarding ?? null,
    ...actions,
  };
  return (
    <AuthContext value={value}>
      <SessionContext value={value}>{children}</SessionContext>
    </AuthContext>
  );
}
