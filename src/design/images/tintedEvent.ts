import type { Adresse } from './cdn';

interface Icon {
  thumbnail?: string | null;
}

interface ServedOutcome {
  code: string;
  displayOrder?: number;
  iconUrl?: string | null;
  dominantHue?: unknown;
}

/** Some come as texts. */
type Figure = number | string | null | undefined;
type Side = 'A' | 'B';
type OutcomeFigures = { code?: string } & Partial<Record<'totalAmount' | 'amount' | 'totalBets' | 'count', Figure>>;
type SideFigures = Partial<
  Record<`${'totalAmount' | 'amount' | 'totalBets'}${Side}` | `issue${Side}${'Amount' | 'Count'}`, Figure>
>;

/** What the colours of an event's outcomes are taken from. The sides A and B stand for a missing list of outcomes. */
export interface TintedEvent {
  id: string;
  imageUrl?: Adresse;
  image?: { original?: Adresse; dominantColor?: string | null } | null;
  dominantHue?: unknown;
  firstBetIssue?: string | null;
  outcomes?: readonly ServedOutcome[] | null;
  outcomeCount?: number | null;
  issueAIcon?: Icon | null;
  issueBIcon?: Icon | null;
  issueAIconUrl?: string | null;
  issueBIconUrl?: string | null;
  stats?: (SideFigures & { byOutcome?: readonly OutcomeFigures[] | null }) | null;
}

interface OutcomeToTint {
  code: string;
  icon: string | null;
  dominantHue?: unknown;
}

/** In the order in which they are shown; none for an event of many outcomes that came without their list. */
export function issuesATeinter(event: TintedEvent): OutcomeToTint[] {
  const served = event.outcomes?.length ? event.outcomes : null;
  const hasTwoSides = (served?.length ?? event.outcomeCount ?? 2) <= 2;
  const sideIcons = new Map([
    ['A', event.issueAIcon?.thumbnail ?? event.issueAIconUrl],
    ['B', event.issueBIcon?.thumbnail ?? event.issueBIconUrl],
  ]);
  if (!served) return hasTwoSides ? [...sideIcons].map(([code, icon]) => ({ code, icon: icon || null })) : [];
  return [...served]
    .sort((a, b) => (a.displayOrder ?? 0) - (b.displayOrder ?? 0))
    .map(({ code, iconUrl, dominantHue }) => ({
      code,
      icon: (hasTwoSides && sideIcons.get(code)) || iconUrl || null,
      dominantHue,
    }));
}

const figure = (value: Figure) => {
  const number = Number(value ?? 0);
  return Number.isFinite(number) ? number : 0;
};
const firstFigure = (...values: Figure[]) => values.map(figure).find(Boolean) ?? 0;

const sideStakes = (stats: SideFigures, side: Side) => ({
  centimes: firstFigure(stats[`issue${side}Amount`], stats[`totalAmount${side}`], stats[`amount${side}`]),
  paris: firstFigure(stats[`issue${side}Count`], stats[`totalBets${side}`]),
});

export function misesParIssue(event: TintedEvent) {
  const stats = event.stats ?? {};
  return issuesATeinter(event).map(({ code }) => {
    const own = stats.byOutcome?.find((entry) => entry.code === code);
    if (own) {
      return { code, centimes: figure(own.totalAmount ?? own.amount), paris: figure(own.totalBets ?? own.count) };
    }
    return { code, ...(code === 'A' || code === 'B' ? sideStakes(stats, code) : { centimes: 0, paris: 0 }) };
  });
}

/** The outcome that drew the first bet, or else the most of them. */
export function premiereIssueMisee(event: TintedEvent): string | null {
  const stakes = misesParIssue(event);
  if (stakes.some(({ code }) => code === event.firstBetIssue)) return event.firstBetIssue ?? null;
  const [most] = stakes.filter(({ paris, centimes }) => paris > 0 || centimes > 0).sort((a, b) => b.paris - a.paris);
  return most?.code ?? null;
}

export const issueSuivie = (event: TintedEvent, fallback: string | null) =>
  premiereIssueMisee(event) ?? fallback ?? issuesATeinter(event)[0]?.code ?? null;
