import { type QueryClient, queryOptions, useMutation, useQuery } from '@tanstack/react-query';
import { invalidate } from '#/core/cache/invalidate';
import { patchCaches } from '#/core/cache/optimistic';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import type { StatusArchiveItem, StatusMuteMode } from './status';
import * as api from './statusApi';
import { patcherStatutEnCache } from './statusCache';

const keys = queryKeys.status;

export const useStatusTray = (enabled = true) =>
  useQuery({ queryKey: keys.tray, queryFn: api.getStatusTray, enabled, staleTime: 60_000 });

export const userStatusesQuery = (userId: string) =>
  queryOptions({ queryKey: keys.userStatuses(userId), queryFn: () => api.getUserStatuses(userId), staleTime: 30_000 });

export const useUserStatuses = (userId: string | null | undefined, enabled = true) =>
  useQuery({ ...userStatusesQuery(userId ?? ''), enabled: enabled && Boolean(userId) });

export const useArchivedStatuses = (enabled = true) =>
  useQuery({ queryKey: keys.archive, queryFn: api.getArchivedStatuses, enabled, staleTime: 30_000 });

export const useStatusViewers = (statusId: string | null | undefined, enabled = true) =>
  useQuery({
    queryKey: keys.viewers(statusId ?? ''),
    queryFn: () => api.getStatusViewers(statusId ?? ''),
    enabled: enabled && Boolean(statusId),
    staleTime: 15_000,
  });

const refreshes =
  (...changed: (readonly string[])[]) =>
  (_answer: unknown, _sent: unknown, _undo: unknown, { client }: { client: QueryClient }) =>
    invalidate(client, ...changed);

// With the authors' lists: the viewer would show the member's own without the status just published or deleted.
const OWN = [keys.tray, keys.archive, keys.authors];
const refreshOwn = refreshes(...OWN);
const refreshTray = refreshes(keys.tray);

/** For the rows of a list, which hold no mutation of their own. */
export async function publishStatus(client: QueryClient, status: api.NewStatus) {
  await api.createStatus(status);
  invalidate(client, ...OWN);
}

export const useCreateStatus = () => useMutation({ mutationFn: api.createStatus, onSuccess: refreshOwn });
export const useCreateImageStatus = () => useMutation({ mutationFn: api.createImageStatus, onSuccess: refreshOwn });
export const useCreateAudioStatus = () => useMutation({ mutationFn: api.createAudioStatus, onSuccess: refreshOwn });
export const useTranscribeStatus = () => useMutation({ mutationFn: api.transcribeStatus });
export const useMarkStatusViewed = () => useMutation({ mutationFn: api.markStatusViewed });
export const useRemoveStatusReaction = () => useMutation({ mutationFn: api.removeStatusReaction });
export const useUnmuteStatusAuthor = () => useMutation({ mutationFn: api.unmuteStatusAuthor, onSuccess: refreshTray });

type On<Fields> = { statusId: string } & Fields;

export const useReactToStatus = () =>
  useMutation({ mutationFn: ({ statusId, emoji }: On<{ emoji: string }>) => api.reactToStatus(statusId, emoji) });

export const useVoteOnPoll = () =>
  useMutation({
    mutationFn: ({ statusId, choice }: On<{ choice: string }>) => api.voteOnPoll(statusId, choice),
    onSuccess: (poll, { statusId }, _undo, { client }) =>
      patcherStatutEnCache(client, statusId, (status) => ({ ...status, poll })),
  });

export const useReplyToStatus = () =>
  useMutation({
    mutationFn: ({ statusId, content }: On<{ content: string }>) => api.replyToStatus(statusId, content),
    onSuccess: refreshes(queryKeys.conversations.all),
  });

export const useReportStatus = () =>
  useMutation({ mutationFn: ({ statusId, reason }: On<{ reason?: string }>) => api.reportStatus(statusId, reason) });

export const useMuteStatusAuthor = () =>
  useMutation({
    mutationFn: ({ userId, mode }: { userId: string; mode: StatusMuteMode }) => api.muteStatusAuthor(userId, mode),
    onSuccess: refreshTray,
  });

export const useDeleteStatus = () =>
  useMutation({
    mutationFn: api.deleteStatus,
    onMutate: (statusId, { client }) =>
      patchCaches(client, [keys.archive], () =>
        patchQuery<StatusArchiveItem[]>(client, keys.archive, (items) => items.filter(({ id }) => id !== statusId)),
      ),
    onError: (_failure, _statusId, undo) => undo?.(),
    onSuccess: refreshOwn,
  });
