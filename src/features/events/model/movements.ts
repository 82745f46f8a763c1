import { instantDe } from '#/core/format/dates';
import type { Event, Figure } from '#/features/events/event';
import { toNum } from '#/features/events/eventOutcomes';
import { type IssueAffichee, issuesAffichees, triParPart } from './outcomesShown';

interface Releve {
  capturedAt?: string | null;
  byOutcome?: readonly { code: string; totalAmount?: Figure }[] | null;
}

interface PointDePart {
  instant: number;
  /** Whole percent. */
  part: number;
}

export interface Mouvement {
  event: Event;
  /** The leading outcome. */
  issue: IssueAffichee;
  /** By how many points its share has changed; null when that isn't known. */
  ecart: number | null;
  points: PointDePart[];
}

const staked = (amount: Figure) => Math.max(0, toNum(amount));

/** The share of each outcome at each snapshot. */
export function partsDansLeTemps(releves: readonly Releve[], codes: readonly string[]): Record<string, PointDePart[]> {
  const moments = releves.flatMap(({ capturedAt, byOutcome }) => {
    const instant = instantDe(capturedAt);
    const entries = byOutcome ?? [];
    const total = entries.reduce((sum, { totalAmount }) => sum + staked(totalAmount), 0);
    return instant !== null && total > 0 ? { instant, entries, total } : [];
  });
  const series = (code: string) =>
    moments.map(({ instant, entries, total }) => {
      const own = staked(entries.find((entry) => entry.code === code)?.totalAmount);
      return { instant, part: Math.round((own / total) * 100) };
    });
  return Object.fromEntries(codes.map((code) => [code, series(code)]));
}

function mouvementDe(event: Event, releves: readonly Releve[] | null | undefined): Mouvement | null {
  const [issue] = triParPart(issuesAffichees(event));
  if (!issue || issue.part === null) return null;
  const series = partsDansLeTemps(releves ?? [], [issue.code])[issue.code] ?? [];
  const [first, last] = [series[0], series.at(-1)];
  if (!first || !last) return { event, issue, ecart: null, points: [] };
  const points = [...series, { instant: last.instant, part: issue.part }];
  return { event, issue, ecart: issue.part - first.part, points };
}

/** Where the leading share has moved most; the first ones given as long as no past is known. */
export function choisirMouvements(
  items: readonly { event: Event; releves?: readonly Releve[] | null }[],
  most = 2,
): Mouvement[] {
  const all = items.flatMap(({ event, releves }) => mouvementDe(event, releves) ?? []);
  const known = all.filter(({ ecart }) => ecart !== null);
  const size = ({ ecart }: Mouvement) => Math.abs(ecart ?? 0);
  return (known.length > 0 ? known.sort((one, other) => size(other) - size(one)) : all).slice(0, most);
}
