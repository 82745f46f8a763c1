export type OnboardingStep = 'USERNAME' | 'STARTING_BALANCE' | 'FIRST_BET' | 'NOTIFICATIONS';

export type Member = {
  id: string;
  username: string;
  email: string;
  /** Salt and hash; absent for an account opened with a code or by an identity provider. */
  password?: string;
  bio?: string;
  /** Names of pictures, see `pictures/`; most members have none and get a drawing made by the app. */
  avatar?: string;
  cover?: string;
  currency: string;
  /** The language that the member chose in the app, if they did. */
  locale?: string;
  joinedAt: number;
  /** When the member last chose their username. */
  renamedAt?: number;
  onboardingStep: OnboardingStep | null;
  acceptedTerms: string | null;
  acceptedPrivacy: string | null;
  interests: string[];
  friends: string[];
  invitedBy?: string;
  twoFactor?: { secret: string; enabled: boolean; backupCodes: string[] };
  blocked?: boolean;
};

export type Outcome = { id: string; code: string; label: string; icon?: string };

type EventStatus = 'OPEN' | 'POOL_PHASE' | 'CLOSED' | 'RESOLVED' | 'CANCELLED';

export type SandboxEvent = {
  id: string;
  title: string;
  description: string;
  thematic: string;
  category: string;
  subcategory: string;
  picture?: string;
  featured: boolean;
  outcomes: Outcome[];
  /** Two-sided events are served with or without their list of outcomes, as the app must read both. */
  listed: boolean;
  /** How the crowd spreads over the outcomes, in the order of the list. */
  lean: number[];
  opensAt: number;
  bettingClosesAt: number;
  /** Between the betting deadline and this moment the waiting stakes go to the common pot. */
  closesAt: number;
  resultAt: number;
  status: EventStatus;
  winner?: string;
  /** What the result will be, known to the sandbox alone; none for an event that gets called off. */
  destiny: string | null;
  resolvedAt?: number;
  disputedAt?: number;
  updatedAt: number;
};

export type PoolAcceptance = 'ALWAYS' | 'IF_NEEDED' | 'NEVER';
export type BetStatus = 'PENDING' | 'MATCHED' | 'POOLED' | 'WON' | 'LOST' | 'CANCELLED' | 'REFUNDED';

export type Bet = {
  id: string;
  eventId: string;
  memberId: string;
  issue: string;
  amount: number;
  /** The part that no one has taken yet. */
  waiting: number;
  refunded: number;
  status: BetStatus;
  acceptPool: PoolAcceptance;
  minPoolOdds?: number;
  /** WALL and CHALLENGE: its opponent was chosen, not found. GROUP: meets the bets of its `league` alone. */
  origin?: 'WALL' | 'CHALLENGE' | 'GROUP';
  league?: { id: string; name: string };
  /** No record names its owner to anybody else. */
  isAnonymous?: boolean;
  winAmount?: number;
  /** The duels that it stood in when it was cancelled. */
  undone?: Pot[];
  createdAt: number;
  updatedAt: number;
  matchedAt?: number;
  resolvedAt?: number;
};

/**
 * Stakes that face each other: two equal ones (of the same range of stakes or, in cascade, of another one), the common
 * pot of a closing event, or a lot of several outcomes.
 */
export type Pot = {
  id: string;
  eventId: string;
  kind: 'duel' | 'cascade' | 'pool' | 'lot';
  parts: { bet: Bet; amount: number }[];
  createdAt: number;
  settled: boolean;
};
