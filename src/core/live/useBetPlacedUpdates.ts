import { queryClient } from '#/core/cache/queryClient';
import { WsEvent } from '#/core/socket/events';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import { type BetPlaced, betPlaced } from './bets';

export function useBetPlacedUpdates() {
  useSocketEvent(WsEvent.BET_PLACED, (message: BetPlaced) => betPlaced(queryClient, message));
}
