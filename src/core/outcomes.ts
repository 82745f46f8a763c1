// An event comes either two-sided or with a list of outcomes. This is the one place that tells the two apart; it lies
// here because the colours of outcomes need it as well as the features.

/** Some figures come as texts. */
export type Figure = number | string | null | undefined;
export type Side = 'A' | 'B';

interface ListedOutcome {
  code: string;
  displayOrder?: number;
  iconUrl?: string | null;
}

export interface WithOutcomes<Outcome extends ListedOutcome = ListedOutcome> {
  outcomes?: readonly Outcome[] | null;
  /** Sent even when the list is not. */
  outcomeCount?: number | null;
  issueAIcon?: { thumbnail?: string | null } | null;
  issueBIcon?: { thumbnail?: string | null } | null;
  issueAIconUrl?: string | null;
  issueBIconUrl?: string | null;
}

type Figures<Name extends string> = Partial<Record<Name, Figure>>;
type OutcomeStakes = { outcomeId?: string; code: string } & Figures<'totalAmount' | 'amount' | 'totalBets' | 'count'>;

/** Amounts are in hundredths of a ZUV. The older figures of each side go by several names. */
export interface Stakes
  extends Figures<`${'totalAmount' | 'amount' | 'totalBets'}${Side}` | `issue${Side}${'Amount' | 'Count'}`> {
  byOutcome?: readonly OutcomeStakes[] | null;
}

export function toNum(value: Figure): number {
  const number = typeof value === 'number' || typeof value === 'string' ? Number(value) : 0;
  return Number.isFinite(number) ? number : 0;
}

export const asBinaryIssue = (code: string | null | undefined): Side | null =>
  code === 'A' || code === 'B' ? code : null;

export function nombreDIssues(event: WithOutcomes | null | undefined): number | null {
  if (event?.outcomes?.length) return event.outcomes.length;
  const count = event?.outcomeCount;
  return typeof count === 'number' && Number.isFinite(count) && count > 0 ? count : null;
}

export const aPlusDeDeuxIssues = (event: WithOutcomes | null | undefined) => (nombreDIssues(event) ?? 2) > 2;

/** In display order; `null` for an event of many outcomes that came without their list. */
export function outcomesInOrder<Outcome extends ListedOutcome>(
  event: WithOutcomes<Outcome>,
  fromSide: (side: Side, displayOrder: number) => Outcome,
): Outcome[] | null {
  if (!event.outcomes?.length) return aPlusDeDeuxIssues(event) ? null : [fromSide('A', 0), fromSide('B', 1)];
  return [...event.outcomes].sort((one, other) => (one.displayOrder ?? 0) - (other.displayOrder ?? 0));
}

export function iconeIssue(event: WithOutcomes | null | undefined, code: string | null | undefined): string | null {
  if (!event || !code) return null;
  const side = asBinaryIssue(code);
  const listed = side && !aPlusDeDeuxIssues(event) ? null : event.outcomes?.find((outcome) => outcome.code === code);
  if (listed) return listed.iconUrl ?? null;
  return side && (event[`issue${side}Icon`]?.thumbnail ?? event[`issue${side}IconUrl`] ?? null);
}

const firstFigure = (...values: Figure[]) => values.map(toNum).find((value) => value !== 0) ?? 0;

/** How many bets lie on an outcome, and what they hold. */
export function stakesOn(stakes: Stakes, code: string): { count: number; amount: number } {
  const own = stakes.byOutcome?.find((entry) => entry.code === code);
  if (own) return { count: toNum(own.totalBets ?? own.count), amount: toNum(own.totalAmount ?? own.amount) };
  const side = asBinaryIssue(code);
  if (!side) return { count: 0, amount: 0 };
  return {
    count: firstFigure(stakes[`issue${side}Count`], stakes[`totalBets${side}`]),
    amount: firstFigure(stakes[`issue${side}Amount`], stakes[`totalAmount${side}`], stakes[`amount${side}`]),
  };
}
