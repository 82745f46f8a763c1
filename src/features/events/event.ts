import type { EventThematic } from './thematics';

/** Some figures come as texts. */
export type Figure = number | string | null | undefined;

interface Icon {
  thumbnail?: string | null;
}

export interface ServedOutcome {
  id: string;
  /** "A" or "B" on a two-sided event, else the server's own. */
  code: string;
  label: string;
  displayOrder?: number;
  iconUrl?: string | null;
  isWinner?: boolean | null;
  dominantHue?: number;
  /** Whole percent; public events alone bring it along. */
  percentage?: number | null;
}

interface OutcomeStats {
  outcomeId?: string;
  code: string;
  totalBets?: Figure;
  /** In hundredths of a ZUV. */
  totalAmount?: Figure;
}

/** The older figures of each side go by two names. */
export interface EventStats {
  totalBets?: Figure;
  totalAmount?: Figure;
  uniqueBettors?: Figure;
  byOutcome?: readonly OutcomeStats[] | null;
  issueACount?: Figure;
  issueBCount?: Figure;
  totalBetsA?: Figure;
  totalBetsB?: Figure;
  issueAAmount?: Figure;
  issueBAmount?: Figure;
  totalAmountA?: Figure;
  totalAmountB?: Figure;
}

export interface EventMember {
  id: string;
  username: string;
  avatarUrl?: string | null;
}

/**
 * An event as the server sends it: either two-sided, with `issueA` and `issueB`, or with a list of outcomes. Read its
 * outcomes through `eventOutcomes.ts`, which makes both look alike.
 */
export interface Event {
  id: string;
  title: string;
  description?: string | null;
  category?: string;
  subcategory?: string;
  thematic?: EventThematic | (string & {});
  status?: 'OPEN' | 'ACTIVE' | 'LIVE' | 'POOL_PHASE' | 'CLOSED' | 'RESOLVED' | 'CANCELLED' | (string & {});
  createdAt?: string;
  opensAt?: string;
  closesAt?: string;
  /** `closesAt` stands in for it. */
  bettingClosesAt?: string;
  resultAvailableAt?: string | null;
  resolvedAt?: string;
  disputedAt?: string;
  inPoolPhase?: boolean;
  pricingMode?: string;
  imageUrl?: string | null;
  image?: {
    card?: string | null;
    thumbnail?: string | null;
    original?: string | null;
    dominantColor?: string | null;
  } | null;
  dominantHue?: number;
  issueA?: string;
  issueB?: string;
  issueAIcon?: Icon | null;
  issueBIcon?: Icon | null;
  issueAIconUrl?: string | null;
  issueBIconUrl?: string | null;
  outcomes?: readonly ServedOutcome[] | null;
  /** Sent even when the list is not. */
  outcomeCount?: number | null;
  winningIssue?: string | null;
  totalBets?: Figure;
  totalAmount?: Figure;
  stats?: EventStats | null;
  recentBettors?: readonly EventMember[];
  friendsWhoBet?: { count: number; friends: readonly (EventMember & { issue?: string })[] };
  firstBetIssue?: string | null;
  isBookmarked?: boolean;
}

/** An outcome as the app reads it. */
export interface EventOutcome extends ServedOutcome {
  displayOrder: number;
  /** `null` until it is decided. */
  isWinner: boolean | null;
  /** Whole percent of the bets, not of the stakes. */
  percentage: number | null;
}
