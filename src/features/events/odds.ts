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

const ofSide = (side: SideOdds | null | undefined) => side?.totalAmount ?? side?.pool ?? 0;

/** All that is staked. */
export function poolOf(odds: EventOdds | null | undefined): number {
  if (!odds) return 0;
  if (odds.totalPool != null) return odds.totalPool;
  const outcomes = (odds.byOutcome ?? []).reduce((total, { totalAmount = 0 }) => total + totalAmount, 0);
  return outcomes || ofSide(odds.issueA) + ofSide(odds.issueB);
}
