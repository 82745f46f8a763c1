import type { FriendshipStatus } from '#/features/members/friendshipStatus';
import type { DiscoverProfile } from '#/features/social/discovery/discoverProfile';

/** What a suggested member's card and row take alike. A control without its handler isn't offered. */
export interface RelationProps {
  onPress: (userId: string) => void;
  onFollow?: (userId: string) => void;
  onUnfollow?: (user: DiscoverProfile) => void;
  isFollowing?: boolean;
  isFollowMutationPending?: boolean;
  /** Asks to be friends, or accepts when the other one has asked. */
  onAddFriend?: (user: DiscoverProfile) => void;
  friendshipStatus?: FriendshipStatus;
  isFriendMutationPending?: boolean;
}
