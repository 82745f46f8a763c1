import { useState } from 'react';
import { fieldsOf, numberOf } from '#/core/api/servedRows';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import { estDevant } from '#/features/event-detail/data/devant';
import { estPourLEvenement } from './eventChat';

/** How many look at an event's chat. Only while its room is joined, which isn't done here, do counts arrive. */
export function useEventOnlineCount(eventId: string | null | undefined): number {
  const [compte, setCompte] = useState({ eventId, count: 0 });
  useSocketEvent('event_chat:online_count', (payload: unknown) => {
    if (eventId && estDevant(eventId) && estPourLEvenement(payload, eventId))
      setCompte({ eventId, count: numberOf(fieldsOf(payload).count) ?? 0 });
  });
  return compte.eventId === eventId ? compte.count : 0;
}
