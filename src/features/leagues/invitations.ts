import { fieldsOf, rowsOf, textOf } from '#/core/api/servedRows';
import type { Group } from './group';

/** One that the member received. */
export interface GroupInvitation {
  id: string;
  groupId: string;
  group: Pick<Group, 'name' | 'description' | 'privacy' | 'memberCount' | '_count' | 'avatarUrl' | 'emoji'>;
  invitedBy: { id: string; username: string };
  /** The signed-in member when absent. */
  invitedUserId?: string;
  createdAt: string;
}

/** One that a league sent, still unanswered. */
export interface GroupPendingInvitation {
  id: string;
  invitedUserId: string;
}

export interface GroupInviteLink {
  inviteLink: string;
  inviteCode: string;
  expiresAt?: string;
}

/** A league seen through its code, before joining. */
export type GroupPreview = Pick<Group, 'name'> & Partial<Group>;

export interface GroupJoinResult {
  groupId: string;
  groupName: string;
  /** The league has yet to approve it. */
  enAttente: boolean;
}

export function normaliserAdhesion(body: unknown): GroupJoinResult {
  const { status, group, groupId, groupName } = fieldsOf(body);
  const enAttente = status === 'PENDING_APPROVAL';
  const joined = enAttente ? {} : fieldsOf(group);
  return {
    groupId: textOf(joined.id) || textOf(groupId) || '',
    groupName: textOf(joined.name) || textOf(groupName) || '',
    enAttente,
  };
}

export const readPendingInvitations = (body: unknown): GroupPendingInvitation[] =>
  rowsOf(body).flatMap(({ id, invitedUserId }) =>
    typeof id === 'string' && typeof invitedUserId === 'string' ? [{ id, invitedUserId }] : [],
  );
