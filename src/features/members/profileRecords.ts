import type { FriendshipStatus } from './friendshipStatus';

export interface Achievement {
  id: string;
  name: string;
  description?: string | null;
  code?: string | null;
  category?: string | null;
  /** The server's name for it, such as "flame". */
  icon?: string | null;
  /** Whole XP, before the level's multiplier. */
  reward?: number;
  /** Toward unlocking, from 0 to 100. */
  progress?: number | null;
  isUnlocked?: boolean;
  unlockedAt?: string | null;
}

/** A member as their profile shows them, as served. Amounts are in hundredths of a ZUV. */
export interface Profile {
  id: string;
  username: string;
  avatarUrl?: string | null;
  avatarBlurhash?: string | null;
  avatar?: { dominantColor?: string | null } | null;
  coverUrl?: string | null;
  bio?: string;
  memberSince: string;
  rank: string;
  globalRank: number;
  totalBets: number;
  totalWins: number;
  winRate: number;
  profit: number;
  currentStreak: number;
  bestStreak: number;
  achievements: Achievement[];
  /** Of the unlocked ones. */
  achievementCount: number;

  // On the member's own profile alone.
  email?: string;
  unlockedAchievements?: Achievement[];
  lockedAchievements?: Achievement[];
  totalAchievements?: number;

  // On another member's, as the viewer stands to them.
  friendsCount?: number;
  followerCount?: number;
  followingCount?: number;
  isFollowing?: boolean;
  isFollowedBy?: boolean;
  isFriend?: boolean;
  friendshipStatus?: FriendshipStatus;
  /** Answers or withdraws the request between the two. */
  friendshipId?: string | null;
}

/** What the member can edit of themselves. */
export interface FullProfile {
  id: string;
  username: string;
  email?: string;
  avatarUrl?: string | null;
  coverUrl?: string | null;
  level?: number;
  /** Absent when the server doesn't say. */
  canChangeUsername?: boolean;
  /** May carry a fraction. */
  daysUntilUsernameChange?: number;
}

export type StatsPeriod = 'all_time' | 'year' | 'month';

export interface CategoryStats {
  category?: string | null;
  thematic?: string | null;
  totalBets: number;
}

export interface ChallengeSummary {
  wonBets: number;
  lostBets: number;
  unanswered: number;
  refundedBets: number;
}

/** The member's record over one period, as served. Amounts are in hundredths of a ZUV. */
export interface FullStats {
  netProfit?: number;
  /** By where the bets were made: on events, on the wall, in challenges. */
  byContext?: Record<string, { settledStake?: number }>;
  totalBets?: number;
  wonBets?: number;
  lostBets?: number;
  pendingBets?: number;
  refundedBets?: number;
  bestStreak?: number;
  biggestWin?: number;
  averageStake?: number;
  challenges?: ChallengeSummary | null;
  byCategory?: CategoryStats[];
}
