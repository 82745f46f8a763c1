import { instantDe } from '#/core/format/dates';
import type { PoolMode } from '#/features/betting/preferences/poolOdds';
import type { ServedMarketState } from '#/features/events/api/marketApi';

/** Whoever bets this shortly before the end seldom finds an opponent. */
export const FENETRE_FINALE_MS = 900_000;

interface PariEnvisage {
  estBinaire: boolean;
  /** Code of the chosen outcome. */
  issue: string | null | undefined;
  enLigue: boolean;
  pool: PoolMode;
  bettingClosesAt: string | null | undefined;
  maintenantMs: number;
  etat?: ServedMarketState | null;
}

/** Whether the bet will likely end in the common pot. */
export function potCommunProbable({
  estBinaire,
  issue,
  enLigue,
  pool,
  bettingClosesAt,
  maintenantMs,
  etat,
}: PariEnvisage): boolean {
  if (!estBinaire || !issue || enLigue || pool === 'never') return false;
  const left = (instantDe(bettingClosesAt) ?? 0) - maintenantMs;
  if (left > 0 && left < FENETRE_FINALE_MS) return true;
  return etat?.status === 'RED' && etat.regulatorActive !== false && etat.majorityIssue === issue;
}

/** How long a stake on each outcome waits for an opponent, in seconds, as served with the odds. */
export interface ServedWaits {
  byOutcome?: readonly { code: string; estimatedWait?: number | null }[] | null;
  estimatedWaitA?: number | null;
  estimatedWaitB?: number | null;
}

export function attenteEstimeeSecondes(odds: ServedWaits | null | undefined, code: string | null | undefined) {
  if (!odds || !code) return null;
  const side = { A: odds.estimatedWaitA, B: odds.estimatedWaitB }[code];
  const wait = odds.byOutcome?.find((outcome) => outcome.code === code)?.estimatedWait ?? side;
  return typeof wait === 'number' && Number.isFinite(wait) && wait > 0 ? wait : null;
}

/** In the largest unit that still says something. */
export function dureeDAttente(seconds: number): { cle: 'secondes' | 'minutes' | 'heures'; n: number } {
  if (seconds < 60) return { cle: 'secondes', n: Math.max(1, Math.round(seconds)) };
  if (seconds < 3600) return { cle: 'minutes', n: Math.round(seconds / 60) };
  return { cle: 'heures', n: Math.round(seconds / 3600) };
}
