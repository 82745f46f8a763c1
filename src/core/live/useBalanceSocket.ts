import { queryClient } from '#/core/cache/queryClient';
import { announce } from '#/core/format/spoken';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import { toast } from '#/core/toast';
import { i18n } from '#/i18n/i18n';
import { type BalanceUpdate, balanceUpdated } from './member';

export function useBalanceSocket() {
  useSocketEvent('wallet:balance_update', (message: BalanceUpdate) => {
    balanceUpdated(queryClient, message);
    if (message.reason === 'bet_refunded') toast.info(i18n.t('wallet.refundToast'));
    announce('Solde mis à jour');
  });
}
