import type { Event } from '#/features/events/event';

export type BetStatus = 'PENDING' | 'MATCHED' | 'POOLED' | 'WON' | 'LOST' | 'CANCELLED' | 'REFUNDED';

interface Member {
  id: string;
  username: string;
}

/** A bet of the signed-in member as the server sends it. Amounts are in hundredths of a ZUV. */
export interface Bet {
  id: string;
  eventId?: string;
  event?: Partial<Event>;
  userId?: string;
  /** Code of the outcome. */
  issue: string;
  amount: number;
  amountRefunded?: number;
  status: BetStatus;
  origin?: 'WALL' | 'GROUP' | 'CHALLENGE' | 'COMMUNITY' | (string & {});
  groupId?: string | null;
  groupName?: string | null;
  wallBetId?: string | null;
  opponentUsername?: string | null;
  matchedWith?: { user?: Partial<Member> | null } | null;
  opponents?: readonly (Partial<Member> & { avatarUrl?: string | null; amountTaken?: number })[];
  /** The parts of the stake: matched within its tier, matched beyond it, in the common pot, still waiting. */
  amountP2PIntra?: number;
  amountP2PCascade?: number;
  amountPool?: number;
  amountQueued?: number;
  acceptPool?: 'ALWAYS' | 'IF_NEEDED' | 'NEVER';
  matches?: readonly { id?: string; amount?: number; createdAt?: string; opponent?: Member | null }[];
  participations?: readonly { status: string; pot?: number; participantCount?: number }[];
  /** What a win pays, stake included. Null when the server states none, which isn't the same as absent. */
  potentialWin?: number | null;
  potentialCommission?: number;
  winAmount?: number | null;
  createdAt?: string;
  updatedAt?: string;
  matchedAt?: string | null;
  resolvedAt?: string | null;
}
