import { useSession } from '#/core/session/SessionContext';

export interface EventQueryOptions {
  enabled?: boolean;
}

export const useSignedIn = () => useSession().isAuthenticated;

/** Whether something about one event may be fetched. */
export function useEventGate(eventId: string | null | undefined, { enabled = true }: EventQueryOptions = {}): boolean {
  return useSignedIn() && Boolean(eventId) && enabled;
}
