import { createContext, useContext } from 'react';

/** What the connection and the live updates need to know of the signed-in member. */
interface SessionView {
  /** True when both a token and a member are held. */
  isAuthenticated: boolean;
  token: string | null;
  user: { id: string } | null;
}

/** Provided by the session's own provider, which stands above this layer. */
export const SessionContext = createContext<SessionView | null>(null);

export function useSession(): SessionView {
  const session = useContext(SessionContext);
  if (!session) throw new Error('useSession must be used within a SessionContext');
  return session;
}
