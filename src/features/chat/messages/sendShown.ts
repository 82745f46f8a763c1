import type { QueryClient } from '@tanstack/react-query';
import { sessionOver } from '#/core/api/requestMarks';
import { makeOptimisticId } from '#/core/optimisticId';
import { serverNow } from '#/core/serverClock';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { saysNo } from '#/core/write/failures';
import { derniereListeOuverte } from '#/features/events/queries/openEventsStore';
import type { Message, OptimisticMessage } from './message';
import { sendRetry, sendRetryDelay } from './sendRetry';
import type { ThreadCache } from './threadCache';

type Origin = Pick<Message, 'conversationId' | 'groupId' | 'senderId' | 'sender'>;

export function localCopy(origin: Origin, input: string | (Partial<Message> & { content: string })): OptimisticMessage {
  const given = typeof input === 'string' ? { content: input } : input;
  return {
    ...given,
    // Without its event it would read as an empty message until the server has answered.
    ...(given.eventId !== undefined && {
      replyToId: undefined,
      event: derniereListeOuverte()?.find(({ id }) => id === given.eventId),
    }),
    ...origin,
    id: makeOptimisticId(),
    type: given.type ?? 'TEXT',
    createdAt: new Date(serverNow()).toISOString(),
    isDeleted: false,
    status: 'sending',
    sentAfter: null,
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

async function withRetries(post: () => Promise<Message>, session: number): Promise<Message> {
  for (let retries = 0; ; retries += 1) {
    if (!sessionToujours(session)) throw sessionOver();
    try {
      return await post();
    } catch (failure) {
      if (!sendRetry(retries, failure)) throw failure;
      await new Promise((resolve) => setTimeout(resolve, sendRetryDelay(retries, failure)));
    }
  }
}

interface Send {
  post: (copy: Message) => Promise<Message>;
  /** Asked after a lost answer: what the server has stored for the copy all the same. */
  findStored: (client: QueryClient, chatId: string, copy: Message) => Promise<Message | undefined>;
  done?: (stored: Message) => void;
  /** Says what becomes of the copy. */
  failed: (failure: unknown, copy: Message) => void;
}

/** Shows the copy at once; the stored message takes its place. */
export async function sendShown(client: QueryClient, threads: ThreadCache, chatId: string, copy: Message, send: Send) {
  const session = generationDeSession();
  const write = (change: (live: Message[]) => Message[]) => threads.writeLive(client, chatId, change);
  const note = (sentAfter: number | null) => {
    threads.patch(client, chatId, copy.id, (one) => ({ ...one, sentAfter }));
    return { ...copy, sentAfter };
  };

  async function deliver() {
    const sent = note(threads.timeOfLast(client, chatId));
    try {
      return await withRetries(() => send.post(sent), session);
    } catch (failure) {
      if (!sessionToujours(session)) throw failure;
      if (saysNo(failure)) note(null);
      else {
        const found = await send.findStored(client, chatId, sent).catch(() => undefined);
        if (found) return found;
      }
      throw failure;
    }
  }

  const held = threads.hold(client, chatId);
  write((live) => [...live, copy]);
  try {
    // Before the next one leaves it is known what became of this one, or they could be stored in the wrong order.
    const stored = await inTurn(`${session}/${chatId}`, deliver);
    if (!sessionToujours(session)) return stored;
    // What was pushed first may have its receipts already, which the answer lacks.
    write((live) => [
      ...live.filter(({ id }) => id !== copy.id && id !== stored.id),
      live.find(({ id }) => id === stored.id) ?? stored,
    ]);
    send.done?.(stored);
    return stored;
  } catch (failure) {
    if (sessionToujours(session)) send.failed(failure, copy);
    throw failure;
  } finally {
    (await held)();
  }
}
