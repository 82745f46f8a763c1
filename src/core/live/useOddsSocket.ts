import { queryClient } from '#/core/cache/queryClient';
import { WsEvent } from '#/core/socket/events';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import { type OddsUpdate, oddsUpdated } from './events';

/** For the screen of one event, while it is shown. */
export function useOddsSocket(eventId: string) {
  useSocketEvent(WsEvent.EVENT_ODDS_UPDATE, (message: OddsUpdate) => oddsUpdated(queryClient, eventId, message), {
    debounce: 200,
  });
}
