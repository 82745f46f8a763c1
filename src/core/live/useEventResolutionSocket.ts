import { queryClient } from '#/core/cache/queryClient';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import { type EventResolved, eventResolved } from './events';

export function useEventResolutionSocket() {
  useSocketEvent('event:resolved', (message: EventResolved) => eventResolved(queryClient, message));
}
