import type { Figure, Stakes, WithOutcomes } from '#/core/outcomes';
import type { EventThematic } from './thematics';

export type { Figure };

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

export interface EventStats extends Stakes {
  totalBets?: Figure;
  totalAmount?: Figure;
  uniqueBettors?: Figure;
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
export interface Event extends WithOutcomes<ServedOutcome> {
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
