import { fieldsOf } from '#/core/api/servedRows';
import { marcheVivant } from '#/features/events/market/stakes';
import { type EventOdds, oddsByOutcome } from '#/features/events/odds';
import type { MarcheDuDetail } from '#/features/events/queries/useMarche';
import { withOutcomeFigures } from '#/features/events/readEvent';
import type { MomentumBarProps } from './momentum/MomentumBar';

const isAmount = (value: unknown) =>
  (typeof value === 'number' || typeof value === 'string') && value !== '' && Number.isFinite(Number(value));

/** Told as the odds are, or as the figures of an event, whose bets go by another name. */
function readMomentum(pushed: object | null, bets: Readonly<Record<string, number>>) {
  const { byOutcome, ...sides } = withOutcomeFigures(fieldsOf(pushed)) as EventOdds;
  const named = byOutcome?.map((one) => ({ betCount: fieldsOf(one).totalBets as number | undefined, ...one }));
  const told = oddsByOutcome({ ...sides, byOutcome: named }, bets);
  return told.every(({ totalAmount }) => isAmount(totalAmount)) ? told : [];
}

/** What the bar shows: the figures that were pushed to the chat, or those of the page while none can be read. */
export function jaugeDuChat(momentum: object | null, { marche, issues }: MarcheDuDetail): MomentumBarProps | null {
  if (!issues?.length) return null;
  const byOutcome = readMomentum(momentum, marche.parisParIssue);
  const codes = issues.map(({ code }) => code);
  const { parts, total, totalParis } = marcheVivant(codes, { byOutcome }, marche);
  return {
    segments: issues.map(({ code, label }) => ({ code, label, percent: parts[code] ?? 0 })),
    totalBets: totalParis,
    totalPool: total,
  };
}
