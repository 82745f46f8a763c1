import { queryClient } from '#/core/cache/queryClient';
import { announce } from '#/core/format/spoken';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import { showFloatingXP } from './floatingXP';
import { type XpGained, xpGained } from './member';

export function useXPSocket() {
  useSocketEvent('xp:gained', ({ amount, reason, levelUp, level }: XpGained) => {
    xpGained(queryClient);
    // A prediction shows its own reward.
    if (reason !== 'PREDICTION_MADE' && Number.isFinite(amount)) showFloatingXP(amount);
    if (levelUp && level) announce(`Félicitations, niveau ${level} atteint`);
  });
}
