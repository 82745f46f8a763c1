import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { invalidate } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import type { Message } from '#/features/chat/messages/message';
import { limiteDuRefus, refuserLongueur } from '#/features/chat/messages/messageRefusals';
import type { DMInput } from '#/features/chat/messages/sendDM';
import { localCopy, sendShown } from '#/features/chat/messages/sendShown';
import { groupThreads } from '#/features/chat/messages/threads';
import type { ImageInput, VoiceInput } from '#/features/chat/messages/unsentFiles';
import { useChatMutation } from '#/features/chat/messages/useChatMutation';
import { useFileWrite } from '#/features/chat/messages/useFileWrite';
import { voiceFailure } from '#/features/chat/messages/useSending';
import { readIfClosed } from '#/features/leagues/leagueQueries';
import { refusDeReglageLigue } from '#/features/leagues/refusDeReglageLigue';
import { groupHistory, LEAGUES } from './groupThreads';
import { sendGroupImage, sendGroupMessage, sendGroupVoiceMessage } from './leagueChatApi';

export type GroupMessageInput =
  DMInput | { type: 'CHALLENGE'; content: string; eventId: string; challengeIssue: 'A' | 'B'; challengeAmount: number };

/** The live list after a failed send in a league: what a setting forbids is not worth sending again. */
export const brouillonApresEchec = (messages: Message[], copyId: string, failure: unknown): Message[] =>
  refusDeReglageLigue(failure)
    ? messages.filter(({ id }) => id !== copyId)
    : messages.map((one) => (one.id === copyId ? { ...one, status: 'failed' } : one));

function send(client: QueryClient, groupId: string, sender: NonNullable<Message['sender']>, input: GroupMessageInput) {
  const shown = { ...localCopy({ groupId, senderId: sender.id, sender }, input), isStarred: false };
  return sendShown(client, groupThreads, groupId, shown, {
    post: ({ content, type, ...options }) =>
      sendGroupMessage(groupId, content ?? '', { ...options, type: type === 'TEXT' ? undefined : type, silent: true }),
    findStored: groupHistory.findStored,
    failed: (failure, copy) => {
      const max = limiteDuRefus(failure, 'group');
      if (max !== null) refuserLongueur(max);
      groupThreads.writeLive(client, groupId, (live) => brouillonApresEchec(live, copy.id, failure));
      if (refusDeReglageLigue(failure)) invalidate(client, queryKeys.groups.detail(groupId));
      else readIfClosed(client, groupId, failure);
    },
  });
}

export const useSendGroupMessage = (groupId: string, userId: string | undefined, username: string | undefined) =>
  useChatMutation(groupId, (client, id, input: GroupMessageInput) =>
    send(client, id, { id: userId ?? '', username: username ?? '' }, input),
  );

function refused(client: QueryClient, groupId: string, failure: unknown): never {
  readIfClosed(client, groupId, failure);
  throw failure;
}

export function useSendGroupImage(groupId: string) {
  const client = useQueryClient();
  return useFileWrite(groupId, LEAGUES, {
    send: (id, { uri, caption }: ImageInput) =>
      sendGroupImage(id, uri, caption).catch((failure) => refused(client, id, failure)),
  });
}

export function useSendGroupVoiceMessage(groupId: string) {
  const client = useQueryClient();
  return useFileWrite(groupId, LEAGUES, {
    send: (id, { uri, duration, waveform }: VoiceInput) =>
      sendGroupVoiceMessage(id, uri, duration, waveform).catch((failure) => refused(client, id, failure)),
    refusal: voiceFailure,
  });
}
