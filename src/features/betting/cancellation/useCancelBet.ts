import { useMoneyIntention } from '#/core/money/useMoneyIntention';
import { type BetCancelled, cancelBet } from '#/features/betting/betsApi';
import { type AnnulationDemandee, annulationDePari, texteDuRefusDAnnulation } from './cancelPlacedBet';

export interface SuitesDAnnulation {
  /** The request, with its idempotency key. */
  envoyer?: ((betId: string, key: string) => Promise<BetCancelled>) | undefined;
  /** The bet is cancelled: the caller says so and closes the sheet. In hundredths of a ZUV. */
  onAnnule: (refundedAmount: number) => void;
  /** The answer was lost: the bet may be cancelled all the same. */
  onRelire?: (() => void) | undefined;
}

/** The cancellation that a sheet offers; null while it offers none. */
export function useCancelBet(pari: AnnulationDemandee | null, suites: SuitesDAnnulation) {
  const { envoyer = cancelBet, onAnnule, onRelire } = suites;
  const { isSending, outcome, submit } = useMoneyIntention<AnnulationDemandee, BetCancelled>(
    { ...annulationDePari, send: ({ betId }, key) => envoyer(betId, key) },
    {
      subject: pari?.betId ?? null,
      onOutcome: (fin, { isShown }) => {
        if (fin.type === 'unknown') onRelire?.();
        if (fin.type === 'done' && isShown) onAnnule(fin.answer.refundedAmount);
      },
    },
  );
  return {
    enCours: isSending,
    refus: texteDuRefusDAnnulation(outcome),
    annuler: () => {
      if (pari) submit(pari);
    },
  };
}
