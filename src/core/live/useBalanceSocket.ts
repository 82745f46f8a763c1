import { queryClient } from '#/core/cache/queryClient';
import { queryKeys } from '#/core/cache/queryKeys';
import { announce } from '#/core/format/spoken';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import { toast } from '#/core/toast';
import { i18n } from '#/i18n/i18n';
import { type BalanceUpdate, balanceUpdated } from './member';

export function useBalanceSocket() {
  useSocketEvent('wallet:balance_update', (message: BalanceUpdate) => {
    // A cancellation's own answer may have come first, and told exactly what came back.
    const isNews = queryClient.getQueryData(queryKeys.user.balance) !== message.balance;
    balanceUpdated(queryClient, message);
    if (isNews && message.reason === 'bet_refunded') toast.info(i18n.t('wallet.refundToast'));
    announce('Solde mis à jour');
  });
}
