import { queryClient } from '#/core/cache/queryClient';
import { announce } from '#/core/format/spoken';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import { poolPhaseAccepted, poolPhaseRefunded } from './bets';

interface PooledBet {
  betId: string;
  eventTitle: string;
}

export function useBetPoolPhaseUpdates() {
  useSocketEvent('bet:pool_phase_accepted', (message: PooledBet) => {
    poolPhaseAccepted(queryClient, message);
    announce(`Pari placé au pool sur ${message.eventTitle}`);
  });
  useSocketEvent('bet:pool_phase_refunded', (message: PooledBet) => {
    poolPhaseRefunded(queryClient, message);
    announce(`Remboursement pool sur ${message.eventTitle}`);
  });
}
