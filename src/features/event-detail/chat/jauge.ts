import { fieldsOf, numberOf } from '#/core/api/servedRows';
import { marcheVivant } from '#/features/events/market/stakes';
import type { MarcheDuDetail } from '#/features/events/queries/useMarche';
import type { MomentumBarProps } from './momentum/MomentumBar';

function readMomentum(pushed: object | null) {
  const { byOutcome } = fieldsOf(pushed);
  if (!Array.isArray(byOutcome)) return undefined;
  return byOutcome
    .map(fieldsOf)
    .flatMap(({ code, totalAmount, totalBets }) =>
      typeof code === 'string'
        ? { outcomeId: code, code, totalAmount: numberOf(totalAmount) ?? 0, betCount: numberOf(totalBets) ?? 0 }
        : [],
    );
}

/** What the bar shows: the figures that were pushed to the chat, or those of the page while none have come. */
export function jaugeDuChat(momentum: object | null, { marche, issues }: MarcheDuDetail): MomentumBarProps | null {
  if (!issues?.length) return null;
  const byOutcome = readMomentum(momentum);
  const codes = issues.map(({ code }) => code);
  const { parts, total, totalParis } = marcheVivant(codes, byOutcome && { byOutcome }, marche);
  return {
    segments: issues.map(({ code, label }) => ({ code, label, percent: parts[code] ?? 0 })),
    totalBets: totalParis,
    totalPool: total,
  };
}
