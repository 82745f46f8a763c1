import { isRow, textOf } from '#/core/api/servedRows';
import { type FriendshipStatus, readFriendshipStatus } from '#/features/members/friendshipStatus';

/** A member behind an address of the phone's contacts. */
export interface ContactMatch {
  /** The place of the address among those that were sent. */
  index: number;
  user: {
    id: string;
    username: string;
    avatarUrl: string | null;
    avatarBlurhash: string | null;
    isFollowing: boolean;
    isFriend: boolean;
    friendshipStatus: FriendshipStatus;
  };
}

/** Nothing for a row that names no address or no member. */
export function lireCorrespondance(row: unknown): ContactMatch | undefined {
  if (!isRow(row) || typeof row.index !== 'number' || !isRow(row.user)) return;
  const { id, username, avatarUrl, avatarBlurhash, isFollowing, isFriend, friendshipStatus: served } = row.user;
  if (typeof id !== 'string' || typeof username !== 'string') return;
  const friendshipStatus = readFriendshipStatus(served);
  return {
    index: row.index,
    user: {
      id,
      username,
      avatarUrl: textOf(avatarUrl) ?? null,
      avatarBlurhash: textOf(avatarBlurhash) ?? null,
      isFollowing: isFollowing === true,
      isFriend: isFriend === true || friendshipStatus === 'FRIENDS',
      friendshipStatus,
    },
  };
}
