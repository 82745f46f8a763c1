import { clamp01 } from '#/core/clamp01';
import { HEURE, instantDe } from '#/core/format/dates';
import {
  type ExclusionDuration,
  type GamblingLimits,
  isExclusionInForce,
  LARGEST_LIMIT,
  type LimitField,
  limitOf,
  type SelfExclusionState,
} from './gamblingRecords';

// The server decides; these rules only say what the phone shows and offers. None of them reads the clock.

type Limits = GamblingLimits | null | undefined;
type Exclusion = SelfExclusionState | null | undefined;

export const DUREES_PAUSE = [
  { valeur: 'HOURS_24', cle: 'refonte.jeuResponsable.pause24h', heures: 24 },
  { valeur: 'DAYS_7', cle: 'refonte.jeuResponsable.pause7j', heures: 168 },
  { valeur: 'DAYS_30', cle: 'refonte.jeuResponsable.pause30j', heures: 720 },
] as const;

export const DUREES_EXCLUSION = [
  { valeur: 'MONTHS_6', cle: 'refonte.jeuResponsable.exclusion6mois' },
  { valeur: 'YEAR_1', cle: 'refonte.jeuResponsable.exclusion1an' },
  { valeur: 'PERMANENT', cle: 'refonte.jeuResponsable.exclusionDefinitive' },
] as const;

export type ExclusionChoice = (typeof DUREES_EXCLUSION)[number];

export const PLAFOND_LIMITE_ZUV = Math.trunc(LARGEST_LIMIT / 100);
const PLANCHER_REGLETTE_LIMITE_ZUV = 100;
const PLAFOND_REGLETTE_LIMITE_ZUV = 1_000_000;
export const MONTANTS_RAPIDES_LIMITE_ZUV = [1000, 5000, 10_000, 50_000];
export const LIMITE_PROPOSEE_ZUV = 10_000;

export const limitesAffichees = (cashflow: boolean): LimitField[] =>
  cashflow
    ? ['weeklyDepositLimit', 'monthlyDepositLimit', 'maxBetAmount', 'dailyLossLimit']
    : ['maxBetAmount', 'dailyLossLimit'];

export const limitePosee = (limits: Limits, field: LimitField) => limitOf(limits?.[field]);

export const enAttenteDe = (limits: Limits, field: LimitField) =>
  limits?.pending?.find((change) => change.field === field) ?? null;

export function centimesDeSaisie(typed: string): number | null {
  const coins = Number.parseInt(typed, 10);
  return coins > 0 && coins <= PLAFOND_LIMITE_ZUV ? coins * 100 : null;
}

export const exclusionEnCours = isExclusionInForce;

/** Elapsed hours: a change of the clocks doesn't lengthen a pause. */
export const finDePause = (duration: string, start: number) =>
  start + (DUREES_PAUSE.find(({ valeur }) => valeur === duration)?.heures ?? 0) * HEURE;

/** A day that the later month lacks becomes its last one. */
function plusMoisUtc(time: number, months: number): number {
  const date = new Date(time);
  const [year, month] = [date.getUTCFullYear(), date.getUTCMonth() + months];
  const lastDay = new Date(Date.UTC(year, month + 1, 0)).getUTCDate();
  return date.setUTCFullYear(year, month, Math.min(date.getUTCDate(), lastDay));
}

/** Null for an exclusion without end. */
export function finDExclusion(duration: ExclusionDuration, start: number): number | null {
  if (duration === 'MONTHS_6') return plusMoisUtc(start, 6);
  return duration === 'YEAR_1' ? plusMoisUtc(start, 12) : null;
}

/** What is in force can only be lengthened. */
export function exclusionsPossibles(state: Exclusion, now: number): readonly ExclusionChoice[] {
  if (!exclusionEnCours(state, now)) return DUREES_EXCLUSION;
  const end = instantDe(state?.excludedUntil);
  if (end === null) return [];
  return DUREES_EXCLUSION.filter(({ valeur }) => (finDExclusion(valeur, now) ?? Number.POSITIVE_INFINITY) > end);
}

export function partDesPertes(limits: Limits): number | null {
  const limit = limitePosee(limits, 'dailyLossLimit');
  return limit === null ? null : clamp01((limits?.dailyLossUsed ?? 0) / limit);
}

/** In whole coins. The current limit always lies on the ruler. */
export const bornesReglette = (current: number | null) => ({
  min: Math.min(PLANCHER_REGLETTE_LIMITE_ZUV, current ?? PLANCHER_REGLETTE_LIMITE_ZUV),
  max: Math.max(PLAFOND_REGLETTE_LIMITE_ZUV, current ?? 0),
});

export type ResumeJeu =
  | { cle: 'pauseJusquau' | 'exclusionJusquau'; date: string }
  | { cle: 'depotSemaine' | 'miseMax' | 'pertesJour'; centimes: number }
  | { cle: 'exclusionDefinitive' | 'chargement' | 'aucuneLimite' };

/** The first of them that is set is the one that the summary names. */
const NAMED_LIMITS = [
  ['weeklyDepositLimit', 'depotSemaine'],
  ['maxBetAmount', 'miseMax'],
  ['dailyLossLimit', 'pertesJour'],
] as const;

export function resumeJeu(limits: Limits, state: Exclusion, cashflow: boolean, now: number): ResumeJeu {
  if (state && exclusionEnCours(state, now)) {
    if (!state.excludedUntil) return { cle: 'exclusionDefinitive' };
    return { cle: state.kind === 'PAUSE' ? 'pauseJusquau' : 'exclusionJusquau', date: state.excludedUntil };
  }
  if (!limits) return { cle: 'chargement' };
  for (const [field, cle] of NAMED_LIMITS) {
    const centimes = limitePosee(limits, field);
    if (centimes !== null && limitesAffichees(cashflow).includes(field)) return { cle, centimes };
  }
  return { cle: 'aucuneLimite' };
}
