import { instantDe } from '#/core/format/dates';

// Amounts are in hundredths of a ZUV, times are ISO 8601 texts.

export type LimitField = 'maxBetAmount' | 'dailyLossLimit' | 'weeklyDepositLimit' | 'monthlyDepositLimit';

export interface PendingLimit {
  field: LimitField;
  /** Null or 0 removes the limit. */
  value: number | null;
  effectiveAt: string;
}

export interface GamblingLimits extends Partial<Record<LimitField, number | null>> {
  /** Below 0 it counts as 0. */
  dailyLossUsed?: number;
  /** Sending a limit's current value again withdraws its pending change. */
  pending?: PendingLimit[];
}

/** The server keeps a limit in a signed 32-bit integer. */
export const LARGEST_LIMIT = 2_147_483_647;

/** Null where there is no limit, in whichever way the server says so. */
export const limitOf = (served: unknown) => (typeof served === 'number' && served > 0 ? served : null);

export type PauseDuration = 'HOURS_24' | 'DAYS_7' | 'DAYS_30';
export type ExclusionDuration = 'MONTHS_6' | 'YEAR_1' | 'PERMANENT';

export interface SelfExclusionState {
  isExcluded: boolean;
  /** Absent for a permanent exclusion. */
  excludedUntil?: string | null;
  /** "PAUSE" for a break; anything else is a self-exclusion. */
  kind?: string | null;
}

export interface SelfExclusionAnswer extends SelfExclusionState {
  refundedBetCount?: number;
  refundedAmount?: number;
  /** Open bets that couldn't be refunded. */
  skippedBetCount?: number;
}

/** An end that can't be read doesn't lift the exclusion. */
export const isExclusionInForce = (state: SelfExclusionState | null | undefined, now: number) =>
  state?.isExcluded === true && (instantDe(state.excludedUntil) ?? Number.POSITIVE_INFINITY) > now;
