import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { invalidate } from '#/core/cache/invalidate';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import { generationDeSession } from '#/core/session/generation';
import { avertirEchec } from '#/core/write/avertirEchec';
import { codeErreurApi } from '#/features/betting/rules/apiRefusal';
import { settle, tellMuted, useGestesDeDiscussion } from '#/features/chat/conversations/useGestesDeDiscussion';
import { markLeagueRead } from '#/features/leagues/chat/useMarkGroupAsRead';
import type { Group } from '#/features/leagues/group';
import { useLeaveGroup } from '#/features/leagues/leagueMutations';
import { toggleGroupMute } from '#/features/leagues/leaguesApi';
import { motifDeDepart } from '#/features/leagues/refusalTexts';
import { i18n } from '#/i18n/i18n';
import { showAlert } from '#/ui/dialogs/showAlert';

const { myGroups } = queryKeys.groups;

const editLeague = (client: QueryClient, id: string, fields: Partial<Group>) =>
  patchQuery<Group[]>(client, myGroups, (rows) => rows.map((one) => (one.id === id ? { ...one, ...fields } : one)));

function marquerLigueLue(client: QueryClient, { id, lastMessage }: Group) {
  if (!lastMessage?.id) return;
  settle(
    generationDeSession(),
    () => markLeagueRead(client, id, lastMessage.id),
    () => {},
    avertirEchec,
  );
}

function basculerSilenceLigue(client: QueryClient, { id }: Group) {
  const show = ({ muted }: { muted: boolean }) => {
    const mutedAt = muted ? new Date().toISOString() : null;
    editLeague(client, id, { mutedAt, myMutedAt: mutedAt });
    invalidate(client, queryKeys.groups.detail(id), myGroups);
    tellMuted(muted);
  };
  settle(
    generationDeSession(),
    () => toggleGroupMute(id),
    show,
    () => showAlert(i18n.t('groups.errorTitle'), i18n.t('groupSettings.muteError')),
  );
}

function quitterLigue({ id, name, myRole }: Group, leave: (id: string) => Promise<unknown>) {
  if (myRole === 'OWNER') return showAlert(i18n.t('groups.cannotLeaveOwner'), i18n.t('groups.cannotLeaveOwnerMessage'));
  const refuse = (failure: unknown) => {
    const hasBets = codeErreurApi(failure) === 'group_leave_open_bets';
    showAlert(i18n.t('groups.errorTitle'), hasBets ? motifDeDepart(failure, i18n.t) : i18n.t('groups.errorLeave'));
  };
  const onPress = () => void leave(id).catch(refuse);
  showAlert(i18n.t('groups.leaveConfirmTitle'), i18n.t('groups.leaveConfirmMessage', { name }), [
    { text: i18n.t('groups.cancelButton'), style: 'cancel' },
    { text: i18n.t('groups.leaveConfirmButton'), style: 'destructive', onPress },
  ]);
}

/** What the member does to a whole chat, a friend's or a league's. Each action tells its own outcome. */
export function useGestesDesListes() {
  const client = useQueryClient();
  const { mutateAsync: leave } = useLeaveGroup();
  return {
    ...useGestesDeDiscussion(),
    marquerLigueLue: (league: Group) => marquerLigueLue(client, league),
    basculerSilenceLigue: (league: Group) => basculerSilenceLigue(client, league),
    quitterLigue: (league: Group) => quitterLigue(league, leave),
  };
}

export type GestesDesListes = ReturnType<typeof useGestesDesListes>;
