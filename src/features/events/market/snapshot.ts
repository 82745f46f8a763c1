import type { Figure } from '#/core/outcomes';

/** What was staked on an outcome. Amounts are in hundredths of a ZUV. */
export interface OutcomeStake {
  code: string;
  totalAmount?: Figure;
  betCount?: Figure;
}

/** The market at a moment, by outcome or, as older ones are, by side. */
export interface MarketSnapshot {
  capturedAt?: string | null;
  byOutcome?: readonly OutcomeStake[] | null;
  totalAmount?: unknown;
  percentA?: unknown;
  percentB?: unknown;
  betCountA?: unknown;
  betCountB?: unknown;
  bettorsCountA?: unknown;
  bettorsCountB?: unknown;
}

/** The market before a window begins. */
export interface MarketBaseline {
  baselineByOutcome?: readonly OutcomeStake[] | null;
  baselineAmountA?: unknown;
  baselineAmountB?: unknown;
  baselineCountA?: unknown;
  baselineCountB?: unknown;
}

export interface MarketSnapshots extends MarketBaseline {
  snapshots: MarketSnapshot[];
}
