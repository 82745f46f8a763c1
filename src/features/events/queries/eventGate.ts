import { useSession } from '#/core/session/SessionContext';

export interface EventQueryOptions {
  enabled?: boolean;
}

export const useSignedIn = () => useSession().isAuthenticated;

/** Whether something about one event may be fetched. */
export function useEventGate(eventId: string | null | undefined, { enabled = true }: EventQueryOptions = {}): boolean {
  return useSignedIn() && Boolean(eventId) && enabled;
}

/** For what moving odds make old: once a minute, however often they move. */
export const onceAMinute = ({ state }: { state: { status: string; isInvalidated: boolean } }) =>
  state.status === 'success' && state.isInvalidated && 60_000;
