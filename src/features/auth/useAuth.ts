import { createContext, useContext } from 'react';
import type { OnboardingStep } from './onboardingStep';
import type { AuthUser } from './session';
import type * as actions from './sessionActions';

type Actions = Pick<
  typeof actions,
  'login' | 'loginWithTokens' | 'logout' | 'definirEtapeOnboarding' | 'updateUser' | 'refreshBalance'
>;

export interface AuthContextValue extends Actions {
  user: AuthUser | null;
  token: string | null;
  /** Until the stored session has been read. */
  isLoading: boolean;
  isAuthenticated: boolean;
  etapeOnboarding: OnboardingStep;
}

export const AuthContext = createContext<AuthContextValue | null>(null);

export function useAuth(): AuthContextValue {
  const session = useContext(AuthContext);
  if (!session) throw new Error('useAuth must be used within an AuthProvider');
  return session;
}

export const useUserId = () => useAuth().user?.id;
export const useUsername = () => useAuth().user?.username;
export const useIsAuthenticated = () => useAuth().isAuthenticated;
