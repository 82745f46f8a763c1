import type { FriendshipStatus } from '#/features/social/friendshipStatus';

/** Why a member is proposed. */
export type DiscoverContext =
  | { type: 'topPredictor'; rank: number; predictionScore: number }
  | { type: 'suggested'; mutualFriendsCount: number; mutualFriendsSample: string[] }
  | { type: 'recentNetwork'; followedByMyFollowersCount: number; followedBySample: string[] }
  | { type: 'trending'; recentPostsCount: number }
  | { type: 'similar'; sharedFollowersCount: number; sharedThematics: string[] }
  | { type: 'all' };

/** A member that the app proposes to follow. */
export interface DiscoverProfile {
  id: string;
  username: string;
  avatarUrl?: string;
  avatarBlurhash?: string;
  coverUrl?: string | null;
  /** As a predictor. */
  tier?: { level: number; name: string; emoji: string };
  followerCount?: number;
  followingCount?: number;
  isFollowing: boolean;
  isFriend?: boolean;
  friendshipStatus?: FriendshipStatus;
  friendshipId?: string | null;
  context: DiscoverContext;
}

/** One of the best predictors, put together from several answers: the flags say what none of them told. */
export interface TopPredictorProfile extends DiscoverProfile {
  estMoi?: boolean;
  abonnesInconnus?: boolean;
  suiviInconnu?: boolean;
  rangInconnu?: boolean;
}
