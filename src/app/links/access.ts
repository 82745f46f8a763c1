import { sessionStore } from '#/features/auth/sessionActions';
import { useAuth } from '#/features/auth/useAuth';

/** Who follows a link: somebody signed out, a new member on the way through the first steps, or a member. */
export type Access = 'visitor' | 'newcomer' | 'member';

export function currentAccess(): Access {
  const session = sessionStore.read();
  if (!session) return 'visitor';
  return session.etapeOnboarding ? 'newcomer' : 'member';
}

/** Turns true when everything that a link can lead to is open. */
export function useIsMember() {
  const { isAuthenticated, etapeOnboarding } = useAuth();
  return isAuthenticated && !etapeOnboarding;
}
