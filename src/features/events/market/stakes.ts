import { partsEntieres } from '#/core/format/amounts';
import { sum } from '#/core/sum';
import type { Event, Figure } from '#/features/events/event';
import { toNum } from '#/features/events/eventOutcomes';

/** What is staked on each outcome, by its code. Amounts are in hundredths of a ZUV. */
interface MarcheParIssue {
  montantParIssue: Record<string, number>;
  parisParIssue: Record<string, number>;
  totalCentimes: number;
  totalParis: number;
}

interface MarcheVivant {
  montantParIssue: Record<string, number>;
  parisParIssue: Record<string, number>;
  /** Whole percent, 100 together; null while nothing is staked. */
  parts: Record<string, number | null>;
  total: number;
  totalParis: number;
}

interface Stake {
  code: string;
  montant: number;
  paris: number;
}

const byCode = <V>(stakes: readonly Stake[], read: (stake: Stake, index: number) => V): Record<string, V> =>
  Object.fromEntries(stakes.map((stake, index) => [stake.code, read(stake, index)]));

const asMarket = (stakes: readonly Stake[]): MarcheParIssue => ({
  montantParIssue: byCode(stakes, ({ montant }) => montant),
  parisParIssue: byCode(stakes, ({ paris }) => paris),
  totalCentimes: sum(stakes.map(({ montant }) => montant)),
  totalParis: sum(stakes.map(({ paris }) => paris)),
});

export function marcheParIssue(event: Event, outcomes: readonly { code: string }[]): MarcheParIssue {
  const stats = event.stats ?? {};
  const known = outcomes.flatMap(({ code }) => {
    const entry = stats.byOutcome?.find((one) => one.code === code);
    return entry ? { code, montant: toNum(entry.totalAmount), paris: toNum(entry.totalBets) } : [];
  });
  if (known.length > 0 && known.length === outcomes.length) return asMarket(known);

  const [first, second, ...others] = outcomes;
  if (!first || !second || others.length > 0) {
    const totals = { totalCentimes: toNum(stats.totalAmount), totalParis: toNum(event.totalBets) };
    return { montantParIssue: {}, parisParIssue: {}, ...totals };
  }
  const side = ({ code }: { code: string }, name: 'A' | 'B') => ({
    code,
    montant: toNum(stats[`issue${name}Amount`]) || toNum(stats[`totalAmount${name}`]),
    paris: toNum(stats[`issue${name}Count`]) || toNum(stats[`totalBets${name}`]),
  });
  // By their place, not their code: the older figures go by the order of display.
  return asMarket([side(first, 'A'), side(second, 'B')]);
}

interface LiveStakes {
  byOutcome?: readonly { code: string; totalAmount?: Figure; betCount?: Figure }[] | null | undefined;
}

/** The pushed figures, or all of the fallback's when one outcome is missing among them. */
export function marcheVivant(
  codes: readonly string[],
  live: LiveStakes | null | undefined,
  fallback: Pick<MarcheParIssue, 'montantParIssue' | 'parisParIssue'>,
): MarcheVivant {
  const pushed = codes.flatMap((code) => live?.byOutcome?.find((entry) => entry.code === code) ?? []);
  const isComplete = codes.length > 0 && pushed.length === codes.length;
  const stakes = codes.map((code, index) => {
    const montant = isComplete ? pushed[index]?.totalAmount : fallback.montantParIssue[code];
    const paris = isComplete ? pushed[index]?.betCount : fallback.parisParIssue[code];
    return { code, montant: Math.max(0, toNum(montant)), paris: Math.max(0, toNum(paris)) };
  });
  const { totalCentimes, ...market } = asMarket(stakes);
  const shares = partsEntieres(stakes.map(({ montant }) => montant));
  return { ...market, parts: byCode(stakes, (_stake, index) => shares?.[index] ?? null), total: totalCentimes };
}
