import { queryClient } from '#/core/cache/queryClient';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import { type EventStatusChanged, eventStatusChanged } from './events';

export function useEventStatusSocket() {
  useSocketEvent('event:status_changed', (message: EventStatusChanged) => eventStatusChanged(queryClient, message));
}
