const STATUSES = ['NONE', 'PENDING_SENT', 'PENDING_RECEIVED', 'FRIENDS'] as const;

/** What the member is to another one. */
export type FriendshipStatus = (typeof STATUSES)[number];

export const statutServi = (served: unknown) => STATUSES.find((status) => status === served);

export const readFriendshipStatus = (served: unknown): FriendshipStatus => statutServi(served) ?? 'NONE';

/** How the member stands to somebody, by whatever record says it: a profile, a search result, a suggestion. */
export const relationOf = ({ isFriend, friendshipStatus }: { isFriend?: boolean; friendshipStatus?: unknown }) =>
  isFriend ? 'FRIENDS' : readFriendshipStatus(friendshipStatus);

/** What a screen shows: the member's own latest gesture first, then the list of friends, then what was served. */
export function resolveFriendshipStatus(
  served: FriendshipStatus | null | undefined,
  override: FriendshipStatus | null | undefined,
  isFriend: boolean,
): FriendshipStatus {
  return override ?? (isFriend ? 'FRIENDS' : (served ?? 'NONE'));
}
