// Amounts are in hundredths of a ZUV, times are ISO texts.

export const KLASH_STATUSES = ['OPEN', 'COMPLETED', 'CANCELLED', 'RELEASED'] as const;
export type KlashStatus = (typeof KLASH_STATUSES)[number];

export interface KlashPoster {
  /** Null for a masked poster, whatever `isAnonymous` says. */
  id: string | null;
  displayName: string;
  username: string | null;
  avatarUrl: string | null;
}

export interface KlashTake {
  amount: number;
  createdAt: string;
  user: { id: string; username: string; avatarUrl: string | null } | null;
  /** On the viewer's own take. */
  betId?: string;
  /** When the viewer is the poster. */
  posterBetId?: string;
}

/** A public offer of a bet on one side of an event, which others take in parts. */
export interface Klash {
  id: string;
  /** Its public number. */
  code?: string;
  eventId: string;
  outcomeId: string;
  /** The poster's side; takers back the other one. */
  issue: 'A' | 'B';
  outcomeLabel?: string;
  eventTitle?: string;
  eventClosesAt?: string;
  eventImageUrl?: string;
  closesAt?: string;
  event?: { title?: string; imageUrl?: string; closesAt?: string; issueA?: string; issueB?: string };
  eventImageDominantColor?: string;
  eventImageBlurred?: string;
  /** What was posted; it never changes. */
  amount: number;
  remaining: number;
  minMatchAmount: number;
  /** Bounds of the first take only. */
  rangeMin: number | null;
  rangeMax: number | null;
  isAnonymous: boolean;
  isNegotiable: boolean;
  taunt: string | null;
  status: KlashStatus;
  createdAt: string;
  /** The only way to know: the poster's id is null on a masked klash. */
  isOwn: boolean;
  poster: KlashPoster;
  /** Only false closes them. */
  commentsEnabled?: boolean;
  commentCount?: number;
  /** Comes with the detail only. */
  acceptances?: KlashTake[];
}

export interface WallPage {
  items: Klash[];
  nextCursor: string | null;
  hasMore: boolean;
  total?: number | null;
}

/** What a member posts. */
export interface KlashPayload {
  eventId: string;
  issue: string;
  amount: number;
  isAnonymous: boolean;
  taunt?: string;
  rangeMin?: number;
  rangeMax?: number;
}
