import { fieldsOf, isRow, listOf, type Row, withTexts } from '#/core/api/servedRows';
import type { FriendshipStatus } from '#/features/members/friendshipStatus';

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
  avatarUrl?: string | null;
  avatarBlurhash?: string | null;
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

/** A reason that lacks its figures is no reason. */
const FIGURES = { topPredictor: ['rank', 'predictionScore'], trending: ['recentPostsCount'] };

const textsOf = (list: unknown) => listOf(list).filter((one) => typeof one === 'string');

function readContext(served: unknown) {
  const context = fieldsOf(served);
  const figures = Object.entries(FIGURES).find(([type]) => type === context.type)?.[1] ?? [];
  if (figures.some((name) => typeof context[name] !== 'number')) return { type: 'all' };
  const samples = ['mutualFriendsSample', 'followedBySample', 'sharedThematics'].filter((name) => name in context);
  return { ...context, ...Object.fromEntries(samples.map((name) => [name, textsOf(context[name])])) };
}

/** Nothing for a row that names nobody. */
export function readDiscoverProfile(row: Row): DiscoverProfile | undefined {
  const { id, username, tier, context } = row;
  if (typeof id !== 'string' || typeof username !== 'string') return;
  return {
    ...withTexts(row, ['avatarUrl', 'avatarBlurhash']),
    tier: isRow(tier) && typeof tier.name === 'string' ? tier : undefined,
    context: readContext(context),
  } as DiscoverProfile;
}

/** One of the best predictors, put together from several answers: the flags say what none of them told. */
export interface TopPredictorProfile extends DiscoverProfile {
  estMoi?: boolean;
  abonnesInconnus?: boolean;
  suiviInconnu?: boolean;
  rangInconnu?: boolean;
}
