import { sum } from '#/core/sum';
import type { Event } from '#/features/events/event';
import { getEventOutcomes, toNum } from '#/features/events/eventOutcomes';

export interface IssueDuFil {
  code: string;
  libelle: string;
  /** Whole percent of the stakes. */
  part: number | null;
  iconUrl: string | null;
}

const LIBELLE_COURT = 14;

/** A post's event names its stakes `amount`; an event of a list, shown as a post, names them `totalAmount`. */
interface Mises {
  byOutcome?: readonly { code: string; amount?: unknown; totalAmount?: unknown }[] | null;
  amountA?: unknown;
  amountB?: unknown;
}

function montantsParCode(stats: Mises | null | undefined, codes: string[]): Map<string, number> | null {
  if (stats?.byOutcome?.length) {
    return new Map(stats.byOutcome.map((one) => [one.code, Math.max(0, Number(one.amount ?? one.totalAmount))]));
  }
  const amounts = [stats?.amountA, stats?.amountB].filter((amount) => typeof amount === 'number');
  if (codes.length !== 2 || amounts.length !== 2) return null;
  return new Map(codes.map((code, index) => [code, Math.max(0, amounts[index] ?? 0)]));
}

/** In display order; null for an event that came without its outcomes. */
export function issuesDuFil(event: Event): IssueDuFil[] | null {
  if (!event.outcomes?.length && event.outcomeCount !== 2) return null;
  const outcomes = getEventOutcomes({ ...event, stats: null });
  if (!outcomes?.length) return null;

  const codes = outcomes.map(({ code }) => code);
  const montants = montantsParCode(event.stats, codes);
  const total = sum([...(montants?.values() ?? [])]);
  const parts = total > 0 ? codes.map((code) => Math.round(((montants?.get(code) ?? 0) / total) * 100)) : [];
  if (parts.length === 2) parts[1] = 100 - (parts[0] ?? 0);

  return outcomes.map(({ code, label, iconUrl }, index) => ({
    code,
    libelle: label,
    part: parts[index] ?? null,
    iconUrl: iconUrl ?? null,
  }));
}

export function formeDesIssues(issues: readonly IssueDuFil[]): 'multi' | 'courte' | 'longue' {
  if (issues.length > 2) return 'multi';
  return issues.every(({ libelle }) => libelle.length <= LIBELLE_COURT) ? 'courte' : 'longue';
}

/** Largest share first, unknown shares last, ties as they came. */
export const parPart = (issues: readonly IssueDuFil[]) =>
  [...issues].sort((one, other) => (other.part ?? -1) - (one.part ?? -1));

/** Null on a tie. */
export function issueEnTete(issues: readonly IssueDuFil[]): string | null {
  const [first, second] = parPart(issues);
  return first && first.part !== null && first.part !== second?.part ? first.code : null;
}

export function participantsDuFil({ stats, betsCount }: Event & { betsCount?: number | null }): number {
  if (stats?.totalBets != null) return toNum(stats.totalBets);
  if (stats?.issueACount != null || stats?.issueBCount != null) {
    return toNum(stats.issueACount) + toNum(stats.issueBCount);
  }
  return betsCount ?? 0;
}
