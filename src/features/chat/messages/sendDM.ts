import type { QueryClient } from '@tanstack/react-query';
import { sessionOver } from '#/core/api/requestMarks';
import { makeOptimisticId } from '#/core/optimisticId';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { toast } from '#/core/toast';
import { patchConversationRow } from '#/features/chat/conversations/conversationCache';
import { sendDirectMessage } from '#/features/chat/conversations/conversationsApi';
import { derniereListeOuverte } from '#/features/events/queries/openEventsStore';
import { i18n } from '#/i18n/i18n';
import { holdHistory, writeLiveList } from './directCache';
import type { Message, OptimisticMessage } from './message';
import { isNotAllowed, limiteDuRefus, serverMessageOf } from './messageRefusals';
import { sendRetry, sendRetryDelay } from './sendRetry';

export type DMInput =
  | string
  | { type?: 'TEXT'; content: string; replyToId?: string }
  | { type: 'EVENT_SHARE'; content: string; eventId: string }
  | { type: 'SONIC_STICKER'; content: string; sonicStickerId: string; replyToId?: string };

function localCopy(conversationId: string, senderId: string, input: DMInput): OptimisticMessage {
  const given = typeof input === 'string' ? { content: input } : input;
  return {
    ...given,
    // Without its event it would read as an empty message until the server has answered.
    ...(given.type === 'EVENT_SHARE' && {
      replyToId: undefined,
      event: derniereListeOuverte()?.find(({ id }) => id === given.eventId),
    }),
    id: makeOptimisticId(),
    conversationId,
    senderId,
    type: given.type ?? 'TEXT',
    createdAt: new Date().toISOString(),
    isDeleted: false,
    status: 'sending',
  };
}

const lastSends = new Map<string, Promise<unknown>>();

/** One after the other in each chat: two requests at once could be stored in the wrong order. */
function inTurn<T>(chat: string, send: () => Promise<T>): Promise<T> {
  const sent = (lastSends.get(chat) ?? Promise.resolve()).then(send, send);
  const forget = () => lastSends.get(chat) === sent && lastSends.delete(chat);
  lastSends.set(chat, sent);
  sent.then(forget, forget);
  return sent;
}

async function post(conversationId: string, copy: Message, session: number): Promise<Message> {
  for (let retries = 0; ; retries += 1) {
    if (!sessionToujours(session)) throw sessionOver();
    try {
      return await sendDirectMessage(conversationId, copy.content ?? '', copy);
    } catch (failure) {
      if (!sendRetry(retries, failure)) throw failure;
      await new Promise((resolve) => setTimeout(resolve, sendRetryDelay(retries, failure)));
    }
  }
}

function explain(failure: unknown) {
  if (isNotAllowed(failure)) toast.error(serverMessageOf(failure) ?? i18n.t('common.error'));
  const max = limiteDuRefus(failure, 'dm');
  if (max !== null) toast.error(i18n.t('chat.composer.tropLongServeur', { max }));
}

/** Shows the message at once; the stored one takes its place, or it stays as failed. */
export async function sendDM(client: QueryClient, conversationId: string, senderId: string, input: DMInput) {
  const session = generationDeSession();
  const copy = localCopy(conversationId, senderId, input);
  const write = (change: (live: Message[]) => Message[]) => writeLiveList(client, conversationId, change);
  const held = holdHistory(client, conversationId);
  write((live) => [...live, copy]);
  try {
    const stored = await inTurn(`${session}/${conversationId}`, () => post(conversationId, copy, session));
    if (!sessionToujours(session)) return stored;
    // What was pushed first may have its receipts already, which the answer lacks.
    write((live) => [
      ...live.filter(({ id }) => id !== copy.id && id !== stored.id),
      live.find(({ id }) => id === stored.id) ?? stored,
    ]);
    patchConversationRow(client, stored);
    return stored;
  } catch (failure) {
    if (sessionToujours(session)) {
      write((live) => live.map((one) => (one.id === copy.id ? { ...one, status: 'failed' } : one)));
      explain(failure);
    }
    throw failure;
  } finally {
    (await held)();
  }
}
