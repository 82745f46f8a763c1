import { isRow, numberOf, type Row, textOf } from '#/core/api/servedRows';
import { picturesOf } from '#/features/members/member';

export interface Friend {
  id: string;
  username: string;
  avatar?: string;
  avatarBlurhash?: string;
  /** Absent when the friend's presence isn't told. */
  isOnline?: boolean;
  lastSeen?: string | null;
  streak: number;
  /** In hundredths of a ZUV. */
  totalWinnings: number;
}

export const normalizeFriend = (row: Row) =>
  ({
    ...row,
    ...picturesOf(row),
    streak: numberOf(row.streak) ?? 0,
    totalWinnings: numberOf(row.totalWinnings) ?? 0,
  }) as Friend;

/** Somebody asks the member to be friends. */
export interface FriendRequest {
  id: string;
  from: { id: string; username: string; avatar?: string; avatarBlurhash?: string };
  createdAt: string;
  status: string;
}

/** Nothing when it can't be answered or shown. */
export function normalizeFriendRequest(row: Row): FriendRequest | undefined {
  const id = textOf(row.id) ?? textOf(row._id);
  const sender = row.from ?? row.user ?? row.sender;
  const username = isRow(sender) && textOf(sender.username);
  if (!id || !username) return;
  return {
    id,
    from: {
      id: textOf(sender.id) ?? id,
      username,
      avatar: textOf(sender.avatar) ?? textOf(sender.avatarUrl),
      avatarBlurhash: textOf(sender.avatarBlurhash),
    },
    createdAt: textOf(row.createdAt) ?? '',
    status: textOf(row.status) || 'pending',
  };
}
