import type { QueryClient } from '@tanstack/react-query';
import { invalidate } from '#/core/cache/invalidate';
import { patchCaches } from '#/core/cache/optimistic';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import { MINUTE } from '#/core/format/dates';
import { saysGone } from '#/core/write/failures';
import { perform, useWrite, type Write } from '#/core/write/useWrite';
import { i18n } from '#/i18n/i18n';
import type { StatusArchiveItem, StatusMuteMode, StatusType } from './status';
import * as api from './statusApi';
import { patcherStatutEnCache, silenceInTray } from './statusCache';

const keys = queryKeys.status;
const DONE = { answer: undefined };

const refreshes =
  (...changed: (readonly string[])[]) =>
  (_answer: unknown, _sent: unknown, _undo: unknown, { client }: { client: QueryClient }) =>
    invalidate(client, ...changed);

// With the authors' lists: the viewer would show the member's own without the status just published or deleted.
const OWN = [keys.tray, keys.archive, keys.authors];
const own = { onSuccess: refreshes(...OWN), touches: () => OWN };

/** The phone's clock may be a little wrong. */
const isFromThen = (iso: string, since: number) => Math.abs(Date.parse(iso) - since) < 10 * MINUTE;

/** For what the member made at `since`, whose answer is lost: `alike` are the served ones that look like it. */
export function madeThen<Row extends { createdAt: string }>(alike: readonly Row[], since: number) {
  const made = alike.find(({ createdAt }) => isFromThen(createdAt, since));
  if (made) return { answer: made };
  // An older one says nothing of this one.
  return alike.length === 0 ? null : undefined;
}

async function findPublished(type: StatusType, text: string | undefined, since: number) {
  const archive = await api.getArchivedStatuses();
  const alike = archive.filter((status) => status.type === type && (status.content || '') === (text ?? '').trim());
  return madeThen<{ id: string; createdAt: string }>(alike, since);
}

type Published = { id: string };

const creation: Pick<Write<Published, api.NewStatus>, 'mutationFn' | 'lookUp'> = {
  mutationFn: (status) => api.createStatus(status),
  lookUp: (status, _client, since) =>
    findPublished(status.type, status.type === 'TEXT' ? status.content : status.caption, since),
};

/** For the rows of a list, which hold no write of their own. */
export async function publishStatus(client: QueryClient, status: api.NewStatus) {
  try {
    await perform(creation, status, client);
  } finally {
    invalidate(client, ...OWN);
  }
}

type Refusal = Write<unknown, unknown>['refusal'];

export const useCreateStatus = (refusal?: Refusal) =>
  useWrite<Published, api.NewStatus>({
    ...own,
    ...creation,
    refusal,
  });

export const useCreateImageStatus = () =>
  useWrite<Published, api.NewImageStatus>({
    ...own,
    mutationFn: (status) => api.createImageStatus(status),
    lookUp: ({ caption }, _client, since) => findPublished('IMAGE', caption, since),
  });

export const useCreateAudioStatus = () =>
  useWrite<Published, api.NewAudioStatus>({
    ...own,
    mutationFn: (status) => api.createAudioStatus(status),
    lookUp: ({ caption }, _client, since) => findPublished('AUDIO', caption, since),
  });

/** Nobody waits for it, nor hears that it failed. */
const unasked = { canRepeat: true, refusal: null } as const;

export const useTranscribeStatus = () =>
  useWrite({ ...unasked, mutationFn: (statusId: string) => api.transcribeStatus(statusId) });

export const useMarkStatusViewed = () =>
  useWrite({
    ...unasked,
    mutationFn: (statusId: string) => api.markStatusViewed(statusId),
    onSuccess: refreshes(keys.tray),
  });

type On<Fields> = { statusId: string } & Fields;

/** Giving and taking back go out in turn: the last tap counts. */
const reaction = {
  mutationKey: ['statusReaction'],
  canRepeat: true,
  refusal: () => i18n.t('status.viewer.reactionFailed'),
};

export const useReactToStatus = () =>
  useWrite({
    ...reaction,
    mutationFn: ({ statusId, emoji }: On<{ emoji: string }>) => api.reactToStatus(statusId, emoji),
    about: ({ statusId }) => statusId,
  });

export const useRemoveStatusReaction = () =>
  useWrite({ ...reaction, mutationFn: (statusId: string) => api.removeStatusReaction(statusId) });

export const useVoteOnPoll = () =>
  useWrite({
    mutationFn: ({ statusId, choice }: On<{ choice: string }>) => api.voteOnPoll(statusId, choice),
    about: ({ statusId }) => statusId,
    canRepeat: true,
    onSuccess: (poll, { statusId }, _before, { client }) =>
      patcherStatutEnCache(client, statusId, (status) => ({ ...status, poll })),
    touches: () => [keys.authors],
    refusal: () => i18n.t('status.viewer.voteFailed'),
  });

type Reply = On<{ content: string }>;

/** `lookUp` finds the reply in the chat where it lands. */
export const useReplyToStatus = (lookUp?: Write<unknown, Reply>['lookUp']) =>
  useWrite({
    mutationFn: ({ statusId, content }: Reply) => api.replyToStatus(statusId, content),
    lookUp,
    onSuccess: refreshes(queryKeys.conversations.all),
    touches: () => [queryKeys.conversations.all],
  });

export const useReportStatus = () =>
  useWrite({
    mutationFn: ({ statusId, reason }: On<{ reason?: string }>) => api.reportStatus(statusId, reason),
    canRepeat: true,
  });

const silence = {
  mutationKey: ['statusSilence'],
  canRepeat: true,
  touches: () => [keys.tray],
};

export const useMuteStatusAuthor = () =>
  useWrite({
    ...silence,
    mutationFn: ({ userId, mode }: { userId: string; mode: StatusMuteMode }) => api.muteStatusAuthor(userId, mode),
    about: ({ userId }) => userId,
    onSuccess: (_answer, { userId, mode }, _before, { client }) => silenceInTray(client, userId, mode),
  });

export const useUnmuteStatusAuthor = () =>
  useWrite({
    ...silence,
    mutationFn: (userId: string) => api.unmuteStatusAuthor(userId),
    onSuccess: (_answer, userId, _before, { client }) => silenceInTray(client, userId),
  });

export const useDeleteStatus = () =>
  useWrite({
    ...own,
    mutationFn: (statusId: string) => api.deleteStatus(statusId),
    canRepeat: true,
    already: (failure) => (saysGone(failure) ? DONE : null),
    onMutate: (statusId, { client }) =>
      patchCaches(client, [keys.archive], () =>
        patchQuery<StatusArchiveItem[]>(client, keys.archive, (items) => items.filter(({ id }) => id !== statusId)),
      ),
    onError: (_failure, _statusId, undo) => undo?.(),
    refusal: () => i18n.t('common.error'),
  });
