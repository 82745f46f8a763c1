import { useMoneyIntention } from '#/core/money/useMoneyIntention';
import { cancelBet } from '#/features/betting/betsApi';
import {
  type AnnulationDemandee,
  annulationPar,
  type EnvoiDAnnulation,
  texteDuRefusDAnnulation,
} from './cancelPlacedBet';

export interface SuitesDAnnulation {
  envoyer?: EnvoiDAnnulation | undefined;
  /** The bet is cancelled: the caller says so and closes the sheet. In hundredths of a ZUV. */
  onAnnule: (refundedAmount: number) => void;
  /** The answer was lost: the bet may be cancelled all the same. */
  onRelire?: (() => void) | undefined;
}

/** The cancellation that a sheet offers; null while it offers none. */
export function useCancelBet(pari: AnnulationDemandee | null, suites: SuitesDAnnulation) {
  const { envoyer = cancelBet, onAnnule, onRelire } = suites;
  const { isSending, isChecking, outcome, submit } = useMoneyIntention(annulationPar(envoyer), {
    subject: pari?.betId ?? null,
    onOutcome: (fin, { isShown, isRepeat }) => {
      if (fin.type === 'unknown' && isRepeat) onRelire?.();
      if (fin.type === 'done' && isShown) onAnnule(fin.answer.refundedAmount);
    },
  });
  return {
    /** Nobody leaves before the answer. That of the repeat is told by a toast, too. */
    occupee: isSending,
    /** Until the sheet has gone: a bet that has just been cancelled can't be, which would flash up. */
    enCours: isSending || isChecking || outcome?.type === 'done',
    refus: isChecking ? null : texteDuRefusDAnnulation(outcome),
    annuler: () => {
      if (pari) submit(pari);
    },
  };
}
