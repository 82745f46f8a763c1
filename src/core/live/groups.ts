import type { QueryClient } from '@tanstack/react-query';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import { readAgain } from '#/core/cache/readAgain';

const { groups } = queryKeys;

interface GroupRow {
  id: string;
  unreadCount?: number;
  lastReadAt?: string;
}

export interface GroupRead {
  groupId?: string;
  lastReadAt?: string;
  /** Absent when it can only be the member. */
  userId?: string;
}

export function memberLeft(client: QueryClient, { groupId, userId }: { groupId: string; userId: string }) {
  patchQuery<{ userId: string }[]>(client, groups.members(groupId), (members) =>
    members.filter((member) => member.userId !== userId),
  );
}

export function memberJoined(client: QueryClient, { groupId }: { groupId: string }) {
  readAgain(client, groups.members(groupId));
}

export function groupMessage(client: QueryClient, { groupId }: { groupId?: string }) {
  if (groupId) readAgain(client, groups.myGroups);
}

/** The member has read a league's chat, here or on another device. */
export function groupRead(client: QueryClient, me: string | undefined, { groupId, lastReadAt, userId }: GroupRead) {
  if (!groupId || !lastReadAt || (userId && userId !== me)) return;
  patchQuery<GroupRow[]>(client, groups.myGroups, (rows) =>
    rows.map((row) => (row.id === groupId ? { ...row, unreadCount: 0, lastReadAt } : row)),
  );
}
