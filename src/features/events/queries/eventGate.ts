import { isRefusal } from '#/core/money/outcome';
import { useSession } from '#/core/session/SessionContext';

export interface EventQueryOptions {
  enabled?: boolean;
}

export const useSignedIn = () => useSession().isAuthenticated;

/** Whether something about one event may be fetched. */
export function useEventGate(eventId: string | null | undefined, { enabled = true }: EventQueryOptions = {}): boolean {
  return useSignedIn() && Boolean(eventId) && enabled;
}

/**
 * Once a minute: for what moving odds make old, however often they move, and for what shows though it couldn't be read.
 * With nothing to show, each try would take the button to try again from under the finger.
 */
export const onceAMinute = (
  { data, error, isInvalidated }: { data: unknown; error: unknown; isInvalidated: boolean },
  shown = data,
) => shown !== undefined && isInvalidated && !isRefusal(error) && 60_000;
