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
  const id = row.id ?? row._id;
  const sender = row.from ?? row.user ?? row.sender;
  if (!id || !isRow(sender) || !textOf(sender.username)) return;
  return {
    id,
    from: {
      id: sender.id ?? id,
      username: sender.username,
      avatar: textOf(sender.avatar) ?? textOf(sender.avatarUrl),
      avatarBlurhash: textOf(sender.avatarBlurhash),
    },
    createdAt: row.createdAt || '',
    status: row.status || 'pending',
  } as FriendRequest;
}
