import { HEURE, instantDe, JOUR, MINUTE } from '#/core/format/dates';
import { serverNow } from '#/core/serverClock';

export interface MarketState {
  status: 'GREEN' | 'YELLOW' | 'ORANGE' | 'RED';
  phase: 'OPEN' | 'ACTIVE' | 'CLOSING' | 'FINAL';
  /** 0 for an even market, 1 when one side holds everything. */
  tensionRatio: number;
}

function phaseAt(closesAt: string | null | undefined, now: number): MarketState['phase'] {
  const end = instantDe(closesAt);
  if (end === null) return 'OPEN';
  const left = end - now;
  if (left < 15 * MINUTE) return 'FINAL';
  if (left < HEURE) return 'CLOSING';
  return left < JOUR ? 'ACTIVE' : 'OPEN';
}

function statusOf(phase: MarketState['phase'], tension: number): MarketState['status'] {
  if (phase === 'FINAL' || tension >= 0.6) return 'RED';
  if (phase === 'CLOSING' || tension >= 0.4) return 'ORANGE';
  return phase === 'ACTIVE' || tension >= 0.2 ? 'YELLOW' : 'GREEN';
}

/** `share` is that of side A, in percent. */
export function computeMarketState(
  share: number,
  _total?: number | null,
  closesAt?: string | null,
  now = serverNow(),
): MarketState {
  const tensionRatio = Math.abs(share - 50) / 50;
  const phase = phaseAt(closesAt, now);
  return { status: statusOf(phase, tensionRatio), phase, tensionRatio };
}
