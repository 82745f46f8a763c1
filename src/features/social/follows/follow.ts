import { fieldsOf, isRow, listOf } from '#/core/api/servedRows';
import { type MemberCard, pickAvatar } from '#/features/members/member';

/** Who follows whom between the signed-in member and another one. */
export interface FollowStatus {
  isFollowing: boolean;
  isFollowedBy: boolean;
}

export interface FollowCounts {
  followersCount: number;
  followingCount: number;
}

export interface FollowListUser extends MemberCard {
  /** Whether the signed-in member follows them. */
  isFollowing?: boolean;
}

export interface FollowListPage {
  data: FollowListUser[];
  cursor: string | null;
  hasMore: boolean;
}

export function normaliserListeDeSuivi(body: unknown): FollowListPage {
  const { data, cursor, hasMore } = fieldsOf(body);
  return {
    data: listOf(data)
      .filter(isRow)
      .filter(({ id, username }) => typeof id === 'string' && typeof username === 'string')
      .map((row) => ({ ...row, avatar: pickAvatar(row) }) as FollowListUser),
    // An empty cursor would ask for the first page again.
    cursor: (cursor as string | undefined) || null,
    hasMore: Boolean(hasMore),
  };
}
