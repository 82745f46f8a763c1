import { useMutation, useQuery } from '@tanstack/react-query';
import { parseApiError } from '#/core/api/apiErrors';
import { listOf, textOf } from '#/core/api/servedRows';
import { invalidate } from '#/core/cache/invalidate';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import { toast } from '#/core/toast';
import { getSessions, revokeOtherSessions, revokeSession } from '#/features/members/accountApi';
import type { ActiveSession } from '#/features/members/accountRecords';
import { i18n } from '#/i18n/i18n';

const SESSIONS = queryKeys.settings.sessions;

async function readSessions(): Promise<ActiveSession[]> {
  const sessions = listOf(await getSessions()) as ActiveSession[];
  const named = sessions.filter((session) => typeof session?.familyId === 'string');
  // This device is always one of them.
  if (named.length === 0) throw new Error('The answer holds no sessions.');
  return named.map((session) => ({
    ...session,
    deviceLabel: textOf(session.deviceLabel),
    deviceName: textOf(session.deviceName),
    deviceInfo: textOf(session.deviceInfo),
  }));
}

/** Asked for at every visit: the member comes to see who is in right now. */
export const useSessions = () => useQuery({ queryKey: SESSIONS, queryFn: readSessions, staleTime: 0 });

const dejaDeconnecte = (failure: unknown) => parseApiError(failure).statusCode === 404;

function dejaSignale(failure: unknown) {
  const { type, statusCode } = parseApiError(failure);
  return ['server', 'network', 'timeout'].includes(type) || statusCode === 401;
}

async function endOne({ familyId }: ActiveSession) {
  await revokeSession(familyId).catch((failure) => {
    if (!dejaDeconnecte(failure)) throw failure;
  });
  return i18n.t('settings.securityScreen.revoked');
}

async function endOthers() {
  const count = (await revokeOtherSessions())?.revoked;
  if (typeof count !== 'number') return i18n.t('settings.securityScreen.revokedOthers');
  if (count === 0) return i18n.t('settings.securityScreen.revokedOthersNone');
  return i18n.t('settings.securityScreen.revokedOthersCount', { count });
}

export type Revoked = ActiveSession | 'others';

export const useRevoke = () =>
  useMutation({
    mutationFn: (revoked: Revoked) => (revoked === 'others' ? endOthers() : endOne(revoked)),
    onSuccess: (done, revoked, _undo, { client }) => {
      toast.success(done);
      const stays = (one: ActiveSession) => (revoked === 'others' ? one.isCurrent : one.familyId !== revoked.familyId);
      patchQuery<ActiveSession[]>(client, SESSIONS, (sessions) => sessions.filter(stays));
    },
    onError: (failure) => {
      if (!dejaSignale(failure)) toast.error(i18n.t('settings.securityScreen.revokeError'));
    },
    onSettled: (_done, _failure, _revoked, _undo, { client }) => invalidate(client, SESSIONS),
  });
