import { queryClient } from '#/core/cache/queryClient';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import { newEvent } from './events';

export function useNewEventsSocket() {
  useSocketEvent('event:new', () => newEvent(queryClient));
}
