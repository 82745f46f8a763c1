/** Rows of a breakdown before the rest is folded. */
export const RANGEES_VISIBLES = 5;

interface Rangee {
  id: string;
  code: string;
  codeGagnant?: string | null;
  /** Code of the outcome that the member holds. */
  issueTenue?: string | null;
  /** The event has its result. */
  regle: boolean;
  /** Ids of outcomes that the member can't bet on. */
  verrouillees?: readonly string[] | null;
}

export function etatDeRangee({ id, code, codeGagnant, issueTenue, regle, verrouillees }: Rangee) {
  const gagnante = Boolean(codeGagnant) && codeGagnant === code;
  return {
    position: issueTenue === code,
    gagnante,
    verrouillee: !regle && (verrouillees ?? []).includes(id),
    estompee: regle && !gagnante,
  };
}
