import { fieldsOf, isRow, type Row, textOf, withTexts } from '#/core/api/servedRows';
import { type MemberCard, picturesOf } from '#/features/members/member';

type ChallengeStatus = 'PENDING' | 'ACCEPTED' | 'DECLINED' | 'EXPIRED' | 'CANCELLED';
type ChallengeResult = 'WON' | 'LOST' | 'REFUNDED';
export type ChallengeUser = MemberCard;

export type CampDuDefi = 'A' | 'B';

/** One of the two members, as cards and sheets draw them. */
export interface JoueurDefi {
  id: string;
  pseudo: string;
  photoUrl: string | null;
}

/** As much of the event as a challenge shows. */
export interface ChallengeEvent {
  id: string;
  title: string;
  category?: string;
  status?: string;
  closesAt?: string;
  imageUrl?: string | null;
  issueA?: string;
  issueB?: string;
  winningIssue?: 'A' | 'B' | null;
}

/** A bet that one member offers to another. */
export interface Challenge {
  id: string;
  status: ChallengeStatus;
  fromUserId: string;
  toUserId: string;
  fromUser: ChallengeUser;
  toUser: ChallengeUser;
  eventId: string;
  event?: ChallengeEvent;
  /** The side of the one who offers it; the other member holds the other side. */
  issue: CampDuDefi;
  /** What each of the two stakes, in hundredths of a ZUV. */
  amount: number;
  /** How it ended for the signed-in member. */
  result: ChallengeResult | null;
  resolvedAt: string | null;
  /** Still pending after that, it counts as expired. */
  expiresAt: string;
  createdAt: string;
}

const RESULTS = ['WON', 'LOST', 'REFUNDED'] as const;

function readUser(served: unknown): ChallengeUser {
  const row = fieldsOf(served);
  return { id: textOf(row.id) ?? '', username: textOf(row.username) ?? '', ...picturesOf(row) };
}

function readEventOf(served: unknown) {
  if (!isRow(served)) return;
  return { ...withTexts(served, ['category', 'status', 'issueA', 'issueB']), title: textOf(served.title) ?? '' };
}

export function normalizeChallenge(row: Row): Challenge {
  const result = textOf(row.result)?.toUpperCase();
  return {
    ...row,
    fromUser: readUser(row.fromUser),
    toUser: readUser(row.toUser),
    event: readEventOf(row.event),
    result: RESULTS.find((one) => one === result) ?? null,
    resolvedAt: textOf(row.resolvedAt) ?? null,
  } as Challenge;
}
