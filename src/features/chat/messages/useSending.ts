import type { QueryClient } from '@tanstack/react-query';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { toast } from '#/core/toast';
import { patchConversationRow } from '#/features/chat/conversations/conversationCache';
import { sendImage, sendVoiceMessage } from '#/features/chat/conversations/conversationsApi';
import { i18n } from '#/i18n/i18n';
import { writeLiveList } from './directCache';
import type { Message } from './message';
import { detailOf, serverMessageOf } from './messageRefusals';
import { type DMInput, sendDM } from './sendDM';
import { withStored } from './threadCache';
import { useChatMutation } from './useChatMutation';

export interface VoiceInput {
  uri: string;
  /** In whole seconds. */
  duration: number;
  waveform: number[];
}

export interface ImageInput {
  uri: string;
  caption?: string;
}

export const useSendDM = (conversationId: string | undefined, senderId: string | undefined) =>
  useChatMutation(conversationId, (client, id, input: DMInput) => sendDM(client, id, senderId ?? '', input));

/** A file has no local copy: its message shows once the server has it. */
async function upload(client: QueryClient, id: string, sent: Promise<Message>, word: (failure: unknown) => string) {
  const session = generationDeSession();
  try {
    const stored = await sent;
    if (!sessionToujours(session)) return stored;
    writeLiveList(client, id, (live) => withStored(live, stored));
    patchConversationRow(client, stored);
    return stored;
  } catch (failure) {
    if (sessionToujours(session)) toast.error(word(failure));
    throw failure;
  }
}

export const voiceFailure = (failure: unknown) => `Échec envoi vocal: ${detailOf(failure)}`;
const imageFailure = (failure: unknown) => serverMessageOf(failure) ?? i18n.t('common.error');

export const useSendVoiceMessage = (conversationId: string | undefined) =>
  useChatMutation(conversationId, (client, id, { uri, duration, waveform }: VoiceInput) =>
    upload(client, id, sendVoiceMessage(id, uri, duration, waveform), voiceFailure),
  );

export const useSendImage = (conversationId: string | undefined) =>
  useChatMutation(conversationId, (client, id, { uri, caption }: ImageInput) =>
    upload(client, id, sendImage(id, uri, caption), imageFailure),
  );
