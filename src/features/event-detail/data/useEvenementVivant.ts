import { useEffect } from 'react';
import { useEventPoolPhaseUpdates } from '#/core/live/useEventPoolPhaseUpdates';
import { useOddsSocket } from '#/core/live/useOddsSocket';
import { useSocketActions } from '#/core/socket/SocketProvider';

/** What happens on the event reaches its page at once. */
export function useEvenementVivant(eventId: string) {
  const { joinEvent, leaveEvent } = useSocketActions();
  useEffect(() => {
    joinEvent(eventId);
    return () => leaveEvent(eventId);
  }, [joinEvent, leaveEvent, eventId]);
  useOddsSocket(eventId);
  useEventPoolPhaseUpdates(eventId);
}
