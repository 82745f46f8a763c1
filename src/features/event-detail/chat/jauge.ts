import { marcheVivant } from '#/features/events/market/stakes';
import type { MarcheDuDetail } from '#/features/events/queries/useMarche';
import type { MomentumBarProps } from './momentum/MomentumBar';

interface Momentum {
  byOutcome?: readonly { code: string; totalAmount?: number; totalBets?: number }[];
}

/** What the bar shows: the figures that were pushed to the chat, or those of the page while none have come. */
export function jaugeDuChat(momentum: object | null, { marche, issues }: MarcheDuDetail): MomentumBarProps | null {
  if (!issues?.length) return null;
  const byOutcome = (momentum as Momentum | null)?.byOutcome?.map(({ code, totalAmount = 0, totalBets = 0 }) => ({
    outcomeId: code,
    code,
    totalAmount,
    betCount: totalBets,
  }));
  const codes = issues.map(({ code }) => code);
  const { parts, total, totalParis } = marcheVivant(codes, byOutcome && { byOutcome }, marche);
  return {
    segments: issues.map(({ code, label }) => ({ code, label, percent: parts[code] ?? 0 })),
    totalBets: totalParis,
    totalPool: total,
  };
}
