import { type QueryClient, useMutation } from '@tanstack/react-query';
import { invalidate } from '#/core/cache/invalidate';
import { patchCaches } from '#/core/cache/optimistic';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import { toast } from '#/core/toast';
import { type WallpaperPattern, wallpaperPourLeServeur } from '#/features/chat/messages/wallpaperPattern';
import { i18n } from '#/i18n/i18n';
import type { Group } from './group';
import type { GroupInvitation } from './invitations';
import { inviteToGroup, joinGroupByCode, respondToInvitation } from './invitationsApi';
import * as api from './leaguesApi';
import { refusDeReglageLigue } from './refusDeReglageLigue';
import { invitationDurcie } from './rights';

const { detail, invitations, members, myGroups, pendingInvitations, preview, previews } = queryKeys.groups;

/** A setting has refused: the rights that the screens go by are out of date. */
function refreshRights(client: QueryClient, id: string, failure: unknown) {
  if (refusDeReglageLigue(failure)) invalidate(client, detail(id), myGroups);
}

/** The screens that are closing on it don't ask for it again; one that opens later does. */
function forgetLeague(client: QueryClient, id: string) {
  void client.invalidateQueries({ queryKey: detail(id), refetchType: 'none' });
  invalidate(client, myGroups);
}

/** A league that the member was in before may still be cached as out of reach. */
const startAfresh = (client: QueryClient, id: string) =>
  void client.resetQueries({ queryKey: detail(id), exact: true });

const showAtOnce = (client: QueryClient, id: string, change: (league: Group) => Partial<Group>) =>
  patchCaches(client, [detail(id)], () =>
    patchQuery<Group>(client, detail(id), (league) => ({ ...league, ...change(league) })),
  );

export const useCreateGroup = () =>
  useMutation({
    mutationFn: api.createGroup,
    // Also after a failure: only the answer may have been lost.
    onSettled: (_league, _failure, _fields, _before, { client }) => invalidate(client, myGroups),
  });

export const useUpdateGroup = (id: string) =>
  useMutation({
    mutationFn: (changes: api.GroupChanges) => api.updateGroup(id, changes),
    onSuccess: (league, { invitePolicy }, _before, { client }) => {
      const before = client.getQueryData<Group>(detail(id));
      client.setQueryData<Group>(detail(id), { ...before, ...league });
      if (invitationDurcie(before?.invitePolicy, invitePolicy)) invalidate(client, previews);
      invalidate(client, myGroups);
    },
    onError: (failure, _changes, _before, { client }) => refreshRights(client, id, failure),
  });

export const useUpdateGroupChatWallpaper = (id: string) =>
  useMutation({
    mutationFn: (pattern: WallpaperPattern) => api.updateGroup(id, { chatWallpaper: wallpaperPourLeServeur(pattern) }),
    onMutate: (chatWallpaper, { client }) => showAtOnce(client, id, () => ({ chatWallpaper })),
    onError: (_failure, _pattern, undo) => {
      undo?.();
      toast.error(i18n.t('groupSettings.wallpaperUpdateError'));
    },
    onSettled: (_league, _failure, _pattern, _undo, { client }) => invalidate(client, detail(id)),
  });

export const useUpdateMemberNotifPrefs = (id: string) =>
  useMutation({
    mutationFn: (prefs: Record<string, unknown>) => api.updateMemberNotifPrefs(id, prefs),
    onMutate: (prefs, { client }) =>
      showAtOnce(client, id, (league) => ({ myNotificationPrefs: { ...league.myNotificationPrefs, ...prefs } })),
    onError: (_failure, _prefs, undo) => {
      undo?.();
      toast.error(i18n.t('groupSettings.muteError'));
    },
    onSettled: (_answer, _failure, _prefs, _undo, { client }) => invalidate(client, detail(id)),
  });

export const useDeleteGroup = () =>
  useMutation({
    mutationFn: api.deleteGroup,
    onSuccess: (_answer, id, _before, { client }) => forgetLeague(client, id),
  });

export const useLeaveGroup = () =>
  useMutation({
    mutationFn: api.leaveGroup,
    onSuccess: (_answer, id, _before, { client }) => forgetLeague(client, id),
  });

export const useRemoveMember = (id: string) =>
  useMutation({
    mutationFn: (userId: string) => api.removeGroupMember(id, userId),
    onSuccess: (_answer, _userId, _before, { client }) => invalidate(client, members(id), detail(id), myGroups),
  });

export const useUpdateMemberRole = (id: string) =>
  useMutation({
    mutationFn: ({ userId, role }: { userId: string; role: 'ADMIN' | 'MEMBER' }) =>
      api.updateMemberRole(id, userId, role),
    onSuccess: (_answer, _change, _before, { client }) => invalidate(client, members(id)),
  });

/** The list of leagues holds the member's role too, and lets no owner leave. */
export const useTransferOwnership = (id: string) =>
  useMutation({
    mutationFn: (newOwnerId: string) => api.transferGroupOwnership(id, newOwnerId),
    onSuccess: (_answer, _userId, _before, { client }) => invalidate(client, members(id), detail(id), myGroups),
  });

export const useInviteToGroup = (id: string) =>
  useMutation({
    mutationFn: (userIds: readonly string[]) => inviteToGroup(id, userIds),
    onSuccess: (_results, _userIds, _before, { client }) => invalidate(client, pendingInvitations(id), members(id)),
    onError: (failure, _userIds, _before, { client }) => refreshRights(client, id, failure),
  });

export const useRespondToInvitation = () =>
  useMutation({
    mutationFn: ({ groupId, invitationId, accept }: { groupId: string; invitationId: string; accept: boolean }) =>
      respondToInvitation(groupId, invitationId, accept),
    onSuccess: (_answer, { groupId, invitationId, accept }, _before, { client }) => {
      if (accept) startAfresh(client, groupId);
      patchQuery<GroupInvitation[]>(client, invitations, (all) => all.filter(({ id }) => id !== invitationId));
    },
    onSettled: (_answer, _failure, _input, _before, { client }) => invalidate(client, invitations, myGroups),
  });

export const useJoinGroupByCode = () =>
  useMutation({
    mutationFn: joinGroupByCode,
    onSuccess: ({ groupId }, code, _before, { client }) => {
      startAfresh(client, groupId);
      invalidate(client, myGroups, preview(code));
    },
  });
