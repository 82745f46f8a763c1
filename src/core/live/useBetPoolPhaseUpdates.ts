import { textOf } from '#/core/api/servedRows';
import { queryClient } from '#/core/cache/queryClient';
import { announce } from '#/core/format/spoken';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import { poolPhaseAccepted, poolPhaseRefunded } from './bets';

interface PooledBet {
  betId: string;
  eventTitle?: unknown;
}

const onEvent = ({ eventTitle }: PooledBet) => (textOf(eventTitle) ? ` sur ${eventTitle}` : '');

export function useBetPoolPhaseUpdates() {
  useSocketEvent('bet:pool_phase_accepted', (message: PooledBet) => {
    poolPhaseAccepted(queryClient, message);
    announce(`Pari placé au pool${onEvent(message)}`);
  });
  useSocketEvent('bet:pool_phase_refunded', (message: PooledBet) => {
    poolPhaseRefunded(queryClient, message);
    announce(`Remboursement pool${onEvent(message)}`);
  });
}
