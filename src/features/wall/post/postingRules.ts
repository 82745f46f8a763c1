import type { Event } from '#/features/events/event';
import { getEventOutcomes } from '#/features/events/eventOutcomes';

// Amounts are in hundredths of a ZUV.
export const MISE_MIN_KLASH = 100_000;
const PART_PAR_PRISE_BP = 500;

export const minimumParPrise = (mise: number) =>
  Math.max(MISE_MIN_KLASH, Math.floor((mise * PART_PAR_PRISE_BP) / 10_000));

const CLES_D_INELIGIBILITE = {
  evenementFerme: 'wall.createEventClosed',
  issuesInconnues: 'wall.createOnlyBinary',
  nonBinaire: 'wall.createOnlyBinary',
} as const;

type MotifIneligible = keyof typeof CLES_D_INELIGIBILITE;

type Eligibilite =
  | { ok: true; motif: null; issues: { id: string; code: string; label: string }[] }
  | { ok: false; motif: MotifIneligible; issues: null };

const FERMES = ['CLOSED', 'RESOLVED', 'CANCELLED', 'POOL_PHASE'];

/** Whether a klash can be posted on this event, and on which two sides. */
export function evaluerEligibilite(event: Event): Eligibilite {
  const refus = (motif: MotifIneligible): Eligibilite => ({ ok: false, motif, issues: null });
  if (event.status && FERMES.includes(event.status)) return refus('evenementFerme');
  const issues = getEventOutcomes(event);
  if (!issues) return refus('issuesInconnues');
  if (issues.length !== 2) return refus('nonBinaire');
  return {
    ok: true,
    motif: null,
    issues: issues.map(({ id, code, label }) => ({ id, code, label: label.trim() || code })),
  };
}

export const messageIneligibleKey = (motif: MotifIneligible | null) =>
  (motif && CLES_D_INELIGIBILITE[motif]) ?? 'wall.errGeneric';

const CLES_DE_SAISIE = {
  issueManquante: 'wall.createPickIssue',
  montantVide: 'wall.errAmountInvalid',
  montantInvalide: 'wall.errAmountInvalid',
  montantNul: 'wall.errAmountInvalid',
  soldeInsuffisant: 'wall.errBalance',
  intervalleIncoherent: 'wall.createRangeInvalid',
  intervalleHorsMise: 'wall.createRangeInvalid',
} as const;

type MotifDeSaisie = keyof typeof CLES_DE_SAISIE;

/** The bounds of the first take, as far as they are given. */
export interface PlageSaisie {
  min: number | null;
  max: number | null;
}

type Saisie = [issue: string | null, texte: string, mise: number, solde: number | null, plage: PlageSaisie];

function motifDeSaisie(...[issue, texte, mise, solde, { min, max }]: Saisie): MotifDeSaisie | null {
  if (!issue) return 'issueManquante';
  if (!texte.trim()) return 'montantVide';
  if (!Number.isFinite(Number(texte))) return 'montantInvalide';
  if (mise <= 0) return 'montantNul';
  if (solde !== null && mise > solde) return 'soldeInsuffisant';
  if (min === null || max === null) return null;
  if (min <= 0 || max <= 0 || min > max) return 'intervalleIncoherent';
  return max > mise ? 'intervalleHorsMise' : null;
}

export function validerPublication(...saisie: Saisie) {
  const motif = motifDeSaisie(...saisie);
  return { ok: motif === null, motif };
}

export const messageSaisieKey = (motif: MotifDeSaisie | null) =>
  (motif && CLES_DE_SAISIE[motif]) ?? 'wall.errAmountInvalid';
