import { queryClient } from '#/core/cache/queryClient';
import { announce } from '#/core/format/spoken';
import { WsEvent } from '#/core/socket/events';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import { i18n } from '#/i18n/i18n';
import { type BetMatched, betMatched, betStatusChanged, type LotFormed, lotFormed } from './bets';

export function useBetUpdates() {
  useSocketEvent('bet:matched', (message: BetMatched) => {
    betMatched(queryClient, message);
    announce('Pari matché');
  });
  useSocketEvent(WsEvent.BET_LOT_FORMED, (message: LotFormed) => {
    lotFormed(queryClient, message);
    announce(i18n.t('bets.lotEngagedAt'));
  });
  useSocketEvent('bet:status_changed', (message: { betId: string }) => betStatusChanged(queryClient, message));
}
