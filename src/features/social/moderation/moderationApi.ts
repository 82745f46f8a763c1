import { apiClient } from '#/core/api/apiClient';
import { path } from '#/core/api/path';
import { fieldsOf, listOf } from '#/core/api/servedRows';
import { SILENTLY } from '#/core/api/silently';

/** How long the words that go with a report may be. */
export const DETAILS_SIGNALEMENT_MAX = 500;

export type ReportCategory =
  'SPAM' | 'HARASSMENT' | 'OFFENSIVE' | 'IMPERSONATION' | 'SUSPICIOUS_ACTIVITY' | 'MINOR_AT_RISK' | 'OTHER';

/** A post, a comment, a klash or a chat message that the team should look at. */
export interface ContentReport {
  targetType: 'FEED_POST' | 'FEED_COMMENT' | 'WALL_BET' | 'DM_MESSAGE' | 'GROUP_MESSAGE' | 'MATCH_CHAT_MESSAGE';
  targetId: string;
  reason: ReportCategory;
  details?: string;
}

export interface UserReport {
  category: ReportCategory;
  /** Blocks the member with the same request. */
  alsoBlock: boolean;
  details?: string;
}

export interface BlockedUser {
  /** Of the entry, not of the member. */
  id: string;
  user: { id: string; username: string; avatarUrl?: string | null };
}

export async function blockUser(userId: string): Promise<unknown> {
  return (await apiClient.post(path`/social/users/${userId}/block`, undefined, SILENTLY)).data;
}

export async function unblockUser(userId: string): Promise<unknown> {
  return (await apiClient.delete(path`/social/users/${userId}/block`)).data;
}

function namesAMember(entry: unknown): entry is BlockedUser {
  const { id, username } = fieldsOf(fieldsOf(entry).user);
  return typeof id === 'string' && typeof username === 'string';
}

export async function getBlockedUsers(): Promise<BlockedUser[]> {
  const { data } = await apiClient.get('/social/users/blocked');
  return listOf(data).filter(namesAMember);
}

export async function reportUser(userId: string, report: UserReport): Promise<{ alsoBlocked?: boolean }> {
  return (await apiClient.post(path`/social/users/${userId}/report`, report, SILENTLY)).data;
}

export async function signalerContenu({ targetType, targetId, reason, details }: ContentReport): Promise<unknown> {
  const words = details?.trim().slice(0, DETAILS_SIGNALEMENT_MAX);
  const body = { targetType, targetId, reason, ...(words && { details: words }) };
  return (await apiClient.post('/reports', body, SILENTLY)).data;
}
