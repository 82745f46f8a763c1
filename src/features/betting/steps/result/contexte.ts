import type { Bet } from '#/features/betting/rules/bet';
import type { JoueurPerche } from '#/ui/outcomes/PercheAvatars';

/** The bet that a result is about. Amounts are in hundredths of a ZUV, texts as they are shown. */
export interface ContexteDuResultat {
  /** Labels of the outcomes: the one chosen, the one against it, the one that the member held before. */
  issue: string;
  issueAdverse?: string | null;
  issueTenue?: string | null;
  estMulti: boolean;
  miseCentimes: number;
  soldeCentimes: number | null;
  /** The part of the stake in the common pot. */
  auPot?: number;
  moi: JoueurPerche;
  /** The server's record of this very bet, once it is there. */
  detail?: Bet | null;
  /** What the whole stake wins at least. */
  auMoins?: { taux: string; commission: number | null; gainNet: number } | null;
  /** What the part already taken wins at least. */
  auMoinsPartPrise?: number | null;
  /** What becomes of the waiting part if nobody takes it. */
  siPersonne: string;
  /** How long that usually takes. */
  attente?: string | null;
  /** When the event has its result. */
  resultatAttenduIso?: string | null;
}

export interface ActionsDuResultat {
  onTerminer: () => void;
  onPartager: (betId: string) => void;
  onAnnuler: (betId: string) => void;
  onVoirMesParis: () => void;
  onModifierMise: () => void;
  onVoirMonPari?: (() => void) | undefined;
  onReessayer: () => void;
}

export interface PropsDuResultat<R> {
  resultat: R;
  contexte: ContexteDuResultat;
  actions: ActionsDuResultat;
}
