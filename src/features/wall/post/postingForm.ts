import { zuvToCentimes } from '#/core/format/currency';
import type { KlashPayload } from '#/features/wall/klash';
import { MISE_MIN_KLASH, validerPublication } from './postingRules';

export const PIQUE_MAX = 100;

export interface FormulaireDeKlash {
  issue: string | null;
  miseZuv: number;
  anonyme: boolean;
  /** Kept while the klash is anonymous, but not sent. */
  pique: string;
  /** The bounds of the first take in digits, in ZUV; null while they are folded away. */
  bornes: { min: string; max: string } | null;
}

export const FORMULAIRE_VIDE: FormulaireDeKlash = {
  issue: null,
  miseZuv: MISE_MIN_KLASH / 100,
  anonyme: false,
  pique: '',
  bornes: null,
};

const enCentimes = (texte: string | undefined) => (texte ? zuvToCentimes(Number(texte)) : null);

/** What the form says. `payload` is null for as long as it can't be posted. */
export function lireFormulaire(eventId: string, formulaire: FormulaireDeKlash, solde: number | null) {
  const { issue, miseZuv, anonyme, pique, bornes } = formulaire;
  const amount = miseZuv * 100;
  const [min, max] = [enCentimes(bornes?.min), enCentimes(bornes?.max)];
  const plage = min !== null && max !== null ? { min, max } : null;
  const uneSeuleBorne = (min === null) !== (max === null);
  const sousLeMinimum = amount < MISE_MIN_KLASH;
  // What is wrong with the amounts is said before a side is chosen too.
  const { motif } = validerPublication(issue ?? 'A', String(miseZuv), amount, solde, { min, max });
  const taunt = anonyme ? '' : pique.trim();
  const payload: KlashPayload | null =
    issue && !motif && !sousLeMinimum && !uneSeuleBorne
      ? {
          eventId,
          issue,
          amount,
          isAnonymous: anonyme,
          ...(taunt && { taunt }),
          ...(plage && { rangeMin: plage.min, rangeMax: plage.max }),
        }
      : null;
  return { amount, plage, motif, sousLeMinimum, uneSeuleBorne, payload };
}

export type LectureDuFormulaire = ReturnType<typeof lireFormulaire>;
