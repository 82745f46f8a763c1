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

/** All that is staked. */
export function poolOf(odds: EventOdds | null | undefined): number {
  if (!odds) return 0;
  if (odds.totalPool != null) return toNum(odds.totalPool);
  const outcomes = sum((odds.byOutcome ?? []).map(({ totalAmount }) => toNum(totalAmount)));
  return outcomes || ofSide(odds.issueA) + ofSide(odds.issueB);
}
