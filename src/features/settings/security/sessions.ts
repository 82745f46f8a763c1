import { useQuery } from '@tanstack/react-query';
import { getErrorStatus } from '#/core/api/apiErrors';
import { listOf, numberOf, textOf } from '#/core/api/servedRows';
import { invalidate } from '#/core/cache/invalidate';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import { toast } from '#/core/toast';
import { DONE } from '#/core/write/failures';
import { useWrite } from '#/core/write/useWrite';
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

export type Revoked = ActiveSession | 'others';

const endsWith = (revoked: Revoked, { familyId, isCurrent }: ActiveSession) =>
  revoked === 'others' ? !isCurrent : familyId === revoked.familyId;

/** How many were signed out, where the server says so. */
async function end(revoked: Revoked) {
  if (revoked === 'others') return numberOf((await revokeOtherSessions())?.revoked);
  await revokeSession(revoked.familyId);
}

function doneText(revoked: Revoked, count: number | undefined) {
  if (revoked !== 'others') return i18n.t('settings.securityScreen.revoked');
  if (count === undefined) return i18n.t('settings.securityScreen.revokedOthers');
  if (count === 0) return i18n.t('settings.securityScreen.revokedOthersNone');
  return i18n.t('settings.securityScreen.revokedOthersCount', { count });
}

export const useRevoke = () =>
  useWrite<number | undefined, Revoked>({
    mutationFn: end,
    already: (failure) => (getErrorStatus(failure) === 404 ? DONE : null),
    lookUp: async (revoked) => ((await readSessions()).some((one) => endsWith(revoked, one)) ? null : DONE),
    onSuccess: (count, revoked, _none, { client }) => {
      toast.success(doneText(revoked, count));
      patchQuery<ActiveSession[]>(client, SESSIONS, (sessions) => sessions.filter((one) => !endsWith(revoked, one)));
    },
    onSettled: (_done, _failure, _revoked, _none, { client }) => invalidate(client, SESSIONS),
    refusal: () => i18n.t('settings.securityScreen.revokeError'),
  });
