import { apiClient } from '#/core/api/apiClient';
import { toApiError } from '#/core/api/apiErrors';
import { path } from '#/core/api/path';
import { fieldsOf, rowsOf, textOf } from '#/core/api/servedRows';
import { SILENTLY } from '#/core/api/silently';
import { coverPart } from '#/features/chat/conversations/fileParts';
import { imagePicker } from '#/platform/imagePicker';
import { type Group, type GroupMember, type GroupPrivacy, normalizeGroup, readGroups, unwrapped } from './group';
import { type LeaderboardPeriod, lireClassement } from './leaderboard';
import { ask, nothing, unreadable, versErreurDeLigue, withOpenBets } from './leagueRequests';
import { dropMistyped } from './servedTypes';

export const MULTIPART = { headers: { 'Content-Type': 'multipart/form-data' } };

export interface NewGroup extends Pick<Group, 'name' | 'description' | 'maxMembers'> {
  privacy?: GroupPrivacy;
}

export type GroupChanges = Partial<Omit<Group, 'id'>>;

const readGroup = (body: unknown) => readGroups([unwrapped(body)])[0] ?? unreadable();

const MEMBER_TYPES = { text: ['avatarUrl', 'role'], row: ['stats'] };

const readMembers = (body: unknown) =>
  rowsOf(body)
    .filter(
      (row): row is typeof row & GroupMember => typeof row.userId === 'string' && typeof row.username === 'string',
    )
    .map((member) => dropMistyped(member, MEMBER_TYPES));

/** What a change answers with: only what it tells counts. */
const readChanges = (body: unknown): Partial<Group> => normalizeGroup(unwrapped(body) as unknown as Group);

export const getMyGroups = () => ask(apiClient.get('/groups/my'), readGroups);

export const getGroupById = (id: string) => ask(apiClient.get(path`/groups/${id}`), readGroup);

export function createGroup(fields: NewGroup) {
  const privacy = fields.privacy === 'PRIVATE' ? 'PRIVATE' : 'SEMI_PRIVATE';
  return ask(apiClient.post('/groups', { ...fields, privacy }), readGroup, toApiError);
}

export const updateGroup = (id: string, changes: GroupChanges) =>
  ask(apiClient.patch(path`/groups/${id}`, changes), readChanges, versErreurDeLigue);

async function postCover(id: string, uri: string) {
  const form = new FormData();
  form.append('file', await imagePicker.formFile(coverPart(uri)));
  form.append('groupId', id);
  return apiClient.post('/media/upload/group-cover', form, MULTIPART);
}

/** Answers the cover's address. */
export const uploadGroupCover = (id: string, uri: string) =>
  ask(
    postCover(id, uri),
    (body) => textOf(fieldsOf(body).url) || textOf(fieldsOf(fieldsOf(body).data).coverUrl) || uri,
  );

export const deleteGroup = (id: string) =>
  ask(apiClient.delete(path`/groups/${id}`), nothing, withOpenBets(toApiError));

export const getGroupMembers = (id: string): Promise<GroupMember[]> =>
  ask(apiClient.get(path`/groups/${id}/members`, { params: { limit: 100 } }), readMembers);

export const removeGroupMember = (id: string, userId: string) =>
  ask(apiClient.delete(path`/groups/${id}/members/${userId}`), nothing);

export const transferGroupOwnership = (id: string, newOwnerId: string) =>
  ask(apiClient.post(path`/groups/${id}/transfer-ownership`, { newOwnerId }), nothing);

export const updateMemberRole = (id: string, userId: string, role: 'ADMIN' | 'MEMBER') =>
  ask(apiClient.patch(path`/groups/${id}/members/${userId}/role`, { role }), fieldsOf);

export const updateMemberNotifPrefs = (id: string, prefs: Record<string, unknown>) =>
  ask(apiClient.patch(path`/groups/${id}/members/me/notification-preferences`, prefs), fieldsOf);

export const leaveGroup = (id: string) =>
  ask(apiClient.post(path`/groups/${id}/leave`), nothing, withOpenBets(versErreurDeLigue));

/** Each call flips the mute: an answer that doesn't tell the new state must not pass for one. */
export const toggleGroupMute = (id: string) =>
  ask(apiClient.post(path`/groups/${id}/mute`, undefined, SILENTLY), (body) => {
    const { muted } = unwrapped(body);
    return typeof muted === 'boolean' ? { muted } : unreadable();
  });

export const reportGroup = (id: string, reason?: string) =>
  ask(apiClient.post(path`/groups/${id}/report`, reason ? { reason } : {}), fieldsOf, versErreurDeLigue);

export const getGroupLeaderboard = (id: string, period: LeaderboardPeriod = 'all_time') =>
  ask(apiClient.get(path`/groups/${id}/leaderboard`, { params: { period } }), lireClassement);
