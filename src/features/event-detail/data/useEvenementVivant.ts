import { useEffect, useRef } from 'react';
import { queryClient } from '#/core/cache/queryClient';
import { phaseChanged } from '#/core/live/events';
import { useEventPoolPhaseUpdates } from '#/core/live/useEventPoolPhaseUpdates';
import { useOddsSocket } from '#/core/live/useOddsSocket';
import { useSocketActions } from '#/core/socket/SocketProvider';
import { tantQueDevant } from './devant';

/** What happens on the event reaches its page at once. */
export function useEvenementVivant(eventId: string) {
  const { joinEvent, leaveEvent } = useSocketActions();
  const absente = useRef(false);
  useEffect(
    () =>
      tantQueDevant(eventId, () => {
        // What was pushed while another event was in front hasn't reached this page.
        if (absente.current) phaseChanged(queryClient, eventId);
        joinEvent(eventId);
        return () => {
          absente.current = true;
          leaveEvent(eventId);
        };
      }),
    [joinEvent, leaveEvent, eventId],
  );
  useOddsSocket(eventId);
  useEventPoolPhaseUpdates(eventId);
}
