import type { TFunction } from 'i18next';
import { ApiRequestError, messageServeur } from '#/core/api/apiErrors';
import { isRefusal } from '#/core/money/outcome';
import { OfflineError } from '#/core/network/offlineError';
import { cleRefusMultiIssues } from '#/features/betting/rules/refusalKeys';

/** What to say of a cancellation that failed. With a lost answer it may have happened all the same. */
export function lireRefusAnnulation(failure: unknown, t: TFunction): { message: string; reponsePerdue: boolean } {
  if (failure instanceof OfflineError) return { message: t('bets.cancelOffline'), reponsePerdue: false };
  if (!(failure instanceof ApiRequestError) || !isRefusal(failure)) {
    return { message: t('refonte.pari.annulation.verification'), reponsePerdue: true };
  }
  const key = cleRefusMultiIssues(failure);
  return { message: key ? t(key) : messageServeur(failure) || t('bets.cancelError'), reponsePerdue: false };
}
