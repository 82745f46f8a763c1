import type { Bet } from '../base/types.ts';
import { isLive } from '../betting/stakeRules.ts';
import type { Said } from '../chat/chatTypes.ts';

export const ROLES = ['OWNER', 'ADMIN', 'MEMBER'] as const;
export type Role = (typeof ROLES)[number];

export const POLICIES = ['OWNER', 'ADMINS', 'MEMBERS'] as const;
export const BET_VISIBILITIES = ['PUBLIC', 'AMOUNT_HIDDEN', 'ANONYMOUS', 'AFTER_CLOSE'] as const;
export const LEADERBOARD_VISIBILITIES = ['ALL', 'TOP_3', 'HIDDEN'] as const;

/** Served as they are. */
export type Settings = {
  name: string;
  description: string;
  emoji: string | null;
  privacy: 'PRIVATE' | 'SEMI_PRIVATE';
  maxMembers: number;
  chatWallpaper: string;
  minBetAmount: number | null;
  maxBetAmount: number | null;
  allowedThematics: string[];
  allowedCategories: string[];
  requireApproval: boolean;
  betVisibility: (typeof BET_VISIBILITIES)[number];
  invitePolicy: (typeof POLICIES)[number];
  eventCreationPolicy: (typeof POLICIES)[number];
  leaderboardVisibility: (typeof LEADERBOARD_VISIBILITIES)[number];
};

export type Seat = {
  memberId: string;
  role: Role;
  /** What was said until then is read. */
  readAt: number;
  mutedAt?: number;
  hasReported?: boolean;
  alerts: { messages: boolean; bets: boolean; results: boolean };
};

export type LeagueSaid = Said & { challengeIssue?: string; challengeAmount?: number };

export type LeagueMessage = LeagueSaid & { id: string; senderId: string; at: number; starredBy: Set<string> };

export type Invitation = { id: string; toId: string; fromId: string; at: number };

export type League = {
  id: string;
  settings: Settings;
  /** The name of a picture, see `pictures/`. */
  cover?: string;
  seats: Seat[];
  /** Oldest first, no two of the same time. */
  messages: LeagueMessage[];
  pinnedMessageId?: string;
  /** Oldest first. */
  bets: Bet[];
  invitations: Invitation[];
  /** Who came by the link, and waits for approval. */
  applicants: Set<string>;
  link?: { code: string; expiresAt: number };
  createdAt: number;
};

export const seatOf = ({ seats }: League, memberId: unknown) => seats.find((seat) => seat.memberId === memberId);

export const standingBets = ({ bets }: League) => bets.filter(({ status }) => status !== 'CANCELLED');

export const openBets = ({ bets }: League) => bets.filter(isLive);

export const lastNewsOf = ({ messages, createdAt }: League) => messages.at(-1)?.at ?? createdAt;

export const unreadCountOf = ({ messages }: League, { memberId, readAt }: Seat) =>
  messages.filter(({ at, senderId, type }) => at > readAt && senderId !== memberId && type !== 'SYSTEM').length;
