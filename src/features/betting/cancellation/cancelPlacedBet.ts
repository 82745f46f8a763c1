import { fieldsOf } from '#/core/api/servedRows';
import { formatZuv } from '#/core/format/amounts';
import { estJoignable } from '#/core/money/estJoignable';
import { keyPerPress } from '#/core/money/keyPolicies';
import type { MoneyKind } from '#/core/money/moneyIntention';
import type { MoneyOutcome } from '#/core/money/outcome';
import { OfflineError } from '#/core/network/offlineError';
import { refreshBalance } from '#/features/auth/sessionActions';
import { refreshAfterCancellation, refreshCancelPreview } from '#/features/betting/betRefreshes';
import { type BetCancelled, cancelBet } from '#/features/betting/betsApi';
import { i18n } from '#/i18n/i18n';
import { lireRefusAnnulation } from './cancelRefusal';

export interface AnnulationDemandee {
  betId: string;
  eventId: string | null | undefined;
}

export const texteDuPariAnnule = (refundedAmount: number) =>
  i18n.t('refonte.pari.annulation.succes', { montant: formatZuv(refundedAmount) });

/** Why a cancellation isn't confirmed; null when it is, and while nothing has come of it. */
export function texteDuRefusDAnnulation(outcome: MoneyOutcome<BetCancelled> | null): string | null {
  if (!outcome || outcome.type === 'done') return null;
  return lireRefusAnnulation(outcome.type === 'offline' ? new OfflineError() : outcome.failure, i18n.t).message;
}

/** Takes a bet back. What shows its money is brought up to date also when the answer is lost. */
export const annulationDePari: MoneyKind<AnnulationDemandee, BetCancelled> = {
  keys: keyPerPress,
  canLeave: estJoignable,
  send: ({ betId }, key) => cancelBet(betId, key),
  isAnswer: (body) => Number.isFinite(fieldsOf(body).refundedAmount),
  balanceOf: ({ newBalance }) => newBalance,

  apply: (outcome, { betId, eventId }, client) => {
    if (outcome.type !== 'done') refreshCancelPreview(client, betId);
    if (outcome.type !== 'done' && outcome.type !== 'unknown') return;
    refreshAfterCancellation(client, eventId);
    void refreshBalance();
  },

  lateToast: (outcome) =>
    outcome.type === 'done'
      ? { type: 'success', message: texteDuPariAnnule(outcome.answer.refundedAmount) }
      : { type: outcome.type === 'refused' ? 'error' : 'warning', message: texteDuRefusDAnnulation(outcome) ?? '' },
};
