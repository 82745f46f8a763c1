import { sessionStore } from '#/features/auth/sessionActions';

/** Who follows a link: somebody signed out, a new member on the way through the first steps, or a member. */
export type Access = 'visitor' | 'newcomer' | 'member';

export function currentAccess(): Access {
  const session = sessionStore.read();
  if (!session) return 'visitor';
  return session.etapeOnboarding ? 'newcomer' : 'member';
}
