import { isRow, listOf, numberOf, type Row, textOf } from '#/core/api/servedRows';
import { type FriendshipStatus, readFriendshipStatus } from '#/features/social/friendshipStatus';
import { type MemberCard, picturesOf } from '#/features/social/member';

/** A member found by name. */
export interface UserSearchResult extends MemberCard {
  /** When they joined. */
  createdAt?: string;
  totalBets?: number;
  mutualFriendsCount: number;
  mutualFriendsPreview: MemberCard[];
  friendshipStatus: FriendshipStatus;
  /** Answers or cancels the request between the two. */
  friendshipId: string | null;
  lastSeen?: string;
}

const cardOf = (row: Row): MemberCard => ({
  id: String(row.id ?? ''),
  username: String(row.username ?? ''),
  ...picturesOf(row),
});

export const normalizeUserSearchResult = (row: Row): UserSearchResult => ({
  ...cardOf(row),
  createdAt: row.createdAt as string | undefined,
  totalBets: numberOf(row.totalBets),
  mutualFriendsCount: numberOf(row.mutualFriendsCount) ?? 0,
  mutualFriendsPreview: listOf(row.mutualFriendsPreview)
    .filter(isRow)
    .map(cardOf)
    .filter(({ id }) => id),
  friendshipStatus: readFriendshipStatus(row.friendshipStatus),
  friendshipId: textOf(row.friendshipId) ?? null,
  lastSeen: row.lastSeen as string | undefined,
});
