import type { QueryClient } from '@tanstack/react-query';
import { codeErreurApi } from '#/core/api/apiErrors';
import { invalidate } from '#/core/cache/invalidate';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import { DONE } from '#/core/write/failures';
import { useWrite } from '#/core/write/useWrite';
import type { GroupInvitation, GroupInviteLink, GroupJoinResult, GroupPreview } from './invitations';
import {
  generateGroupInviteLink,
  getGroupInvitations,
  inviteToGroup,
  joinGroupByCode,
  respondToInvitation,
} from './invitationsApi';
import { refreshRights } from './leagueMutations';
import { getMyGroups } from './leaguesApi';
import { motifDeRefus, motifDeReponse } from './refusalTexts';
import { inWindow, settingOr } from './tellRefusal';

const { detail, invitations, members, myGroups, pendingInvitations, preview } = queryKeys.groups;

/** A league that the member was in before may still be cached as out of reach. */
const startAfresh = (client: QueryClient, id: string) =>
  void client.resetQueries({ queryKey: detail(id), exact: true });

export const useInviteToGroup = (id: string) =>
  useWrite({
    mutationFn: (userIds: readonly string[]) => inviteToGroup(id, userIds),
    onSuccess: (_results, _userIds, _before, { client }) => invalidate(client, pendingInvitations(id), members(id)),
    onError: (failure, _userIds, _before, { client }) => refreshRights(client, id, failure),
    touches: () => [pendingInvitations(id), members(id)],
    refusal: settingOr('groups.errorTitle', (_failure, t) => t('groups.errorRetry')),
  });

/** Hands the link over at once, and takes no other press before that is done. */
export const useInviteLink = (id: string, handOver: (link: GroupInviteLink) => Promise<void>) =>
  useWrite({
    mutationFn: () => generateGroupInviteLink(id),
    canRepeat: true,
    // A link that didn't arrive is nowhere to be seen.
    lookUp: async () => null,
    onSuccess: handOver,
    onError: (failure, _nothing, _before, { client }) => refreshRights(client, id, failure),
    refusal: settingOr('groups.shareInviteErrorTitle', (_failure, t) => t('groups.shareInviteError')),
  });

interface Answer {
  groupId: string;
  invitationId: string;
  accept: boolean;
}

/** The invitation is gone after either answer: only the member's leagues tell that it was accepted. */
async function findAnswer({ groupId, invitationId, accept }: Answer) {
  const isDone = accept
    ? (await getMyGroups()).some(({ id }) => id === groupId)
    : (await getGroupInvitations()).every(({ id }) => id !== invitationId);
  return isDone ? DONE : null;
}

export const useRespondToInvitation = () =>
  useWrite({
    mutationFn: ({ groupId, invitationId, accept }: Answer) => respondToInvitation(groupId, invitationId, accept),
    about: ({ invitationId }) => invitationId,
    lookUp: findAnswer,
    // Answered on another phone, joined by a link, or sent twice by the network.
    already: (_failure, asked) => findAnswer(asked).catch(() => null),
    onSuccess: (_answer, { groupId, invitationId, accept }, _before, { client }) => {
      if (accept) startAfresh(client, groupId);
      patchQuery<GroupInvitation[]>(client, invitations, (all) => all.filter(({ id }) => id !== invitationId));
    },
    onSettled: (_answer, _failure, _input, _before, { client }) => invalidate(client, invitations, myGroups),
    refusal: (failure, { accept }) =>
      inWindow(accept ? 'groups.joinError' : 'groups.errorInvitationRespond', motifDeReponse)(failure),
  });

const MEMBER_ALREADY: GroupJoinResult = { groupId: '', groupName: '', enAttente: false };

/** By a member who joined already it answers without the league: its preview has that. */
export const useJoinGroupByCode = () =>
  useWrite({
    mutationFn: (code: string) => joinGroupByCode(code),
    canRepeat: true,
    already: (failure) => (codeErreurApi(failure) === 'group_member_exists' ? { answer: MEMBER_ALREADY } : null),
    onSuccess: ({ groupId }, code, _before, { client }) => {
      startAfresh(client, groupId || (client.getQueryData<GroupPreview>(preview(code))?.id ?? ''));
      // An invitation to this very league has nothing left to ask.
      invalidate(client, myGroups, invitations, preview(code));
    },
    touches: (code) => [myGroups, invitations, preview(code)],
    refusal: inWindow('groups.joinError', motifDeRefus),
  });
