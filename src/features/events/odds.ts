import { toNum } from '#/core/outcomes';
import { sum } from '#/core/sum';

interface SideOdds {
  totalAmount?: number;
  /** Another name for it. */
  pool?: number;
}

interface OutcomeOdds {
  outcomeId: string;
  code: string;
  totalAmount?: number;
  betCount?: number;
}

/** What is staked on an event, as served and as pushed. Amounts are in hundredths of a ZUV. */
export interface EventOdds {
  totalPool?: number | null;
  byOutcome?: readonly OutcomeOdds[] | null;
  issueA?: SideOdds | null;
  issueB?: SideOdds | null;
}

const ofSide = (side: SideOdds | null | undefined) => toNum(side?.totalAmount ?? side?.pool);

const sideAs = (code: string, side: SideOdds | null | undefined) => {
  const totalAmount = side?.totalAmount ?? side?.pool;
  return totalAmount == null ? [] : [{ code, totalAmount, betCount: undefined }];
};

/** What lies on each outcome. Of a two-sided event the sides may be all that is told, without their `bets`. */
export function oddsByOutcome(odds: EventOdds | null | undefined, bets: Readonly<Record<string, number>>) {
  const { byOutcome, issueA, issueB } = odds ?? {};
  const told = byOutcome?.length ? byOutcome : [...sideAs('A', issueA), ...sideAs('B', issueB)];
  return told.map(({ code, totalAmount, betCount = bets[code] }) => ({ code, totalAmount, betCount }));
}

/** All that is staked. */
export function poolOf(odds: EventOdds | null | undefined): number {
  if (!odds) return 0;
  if (odds.totalPool != null) return toNum(odds.totalPool);
  const outcomes = sum((odds.byOutcome ?? []).map(({ totalAmount }) => toNum(totalAmount)));
  return outcomes || ofSide(odds.issueA) + ofSide(odds.issueB);
}
