import { type ReactNode, useEffect } from 'react';
import { setOnUnauthorized } from '#/core/api/apiClient';
import { useStore } from '#/core/createStore';
import { SessionContext } from '#/core/session/SessionContext';
import {
  definirEtapeOnboarding,
  endedByServer,
  login,
  loginWithTokens,
  logout,
  refreshBalance,
  restore,
  sessionStore,
  updateUser,
} from './sessionActions';
import { AuthContext } from './useAuth';

const actions = { login, loginWithTokens, logout, definirEtapeOnboarding, updateUser, refreshBalance };

export function AuthProvider({ children }: { children: ReactNode }) {
  const session = useStore(sessionStore);
  useEffect(() => {
    setOnUnauthorized(endedByServer);
    restore();
    return () => setOnUnauthorized(null);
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
