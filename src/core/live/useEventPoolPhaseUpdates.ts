import { queryClient } from '#/core/cache/queryClient';
import { announce } from '#/core/format/spoken';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import { phaseChanged, poolPhaseCompleted } from './events';

/** For the screen of one event, while it is shown. */
export function useEventPoolPhaseUpdates(eventId: string | undefined) {
  const ofThisEvent = (act: (eventId: string) => void) => (message: { eventId: string }) => {
    if (eventId && message.eventId === eventId) act(eventId);
  };

  useSocketEvent(
    'event:pool_phase_imminent',
    ofThisEvent(() => announce('Phase pool imminente')),
  );
  useSocketEvent(
    'event:pool_phase_started',
    ofThisEvent((id) => {
      phaseChanged(queryClient, id);
      announce('Phase pool démarrée');
    }),
  );
  useSocketEvent(
    'event:pool_phase_completed',
    ofThisEvent((id) => poolPhaseCompleted(queryClient, id)),
  );
  useSocketEvent(
    'event:betting_locked',
    ofThisEvent((id) => phaseChanged(queryClient, id)),
  );
}
