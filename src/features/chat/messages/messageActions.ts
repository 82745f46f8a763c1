import type { QueryClient } from '@tanstack/react-query';
import { fieldsOf } from '#/core/api/servedRows';
import { SILENTLY } from '#/core/api/silently';
import { invalidate, invalidateExactly } from '#/core/cache/invalidate';
import { patchCaches } from '#/core/cache/optimistic';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import { removeChatMessage } from '#/core/messages/patchers';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { socketService } from '#/core/socket/socketService';
import { toast } from '#/core/toast';
import { avertirEchec } from '#/core/write/avertirEchec';
import type { Conversation } from '#/features/chat/conversations/conversation';
import { patchConversation } from '#/features/chat/conversations/conversationCache';
import * as api from '#/features/chat/conversations/conversationsApi';
import { i18n } from '#/i18n/i18n';
import { directKeys, directThreads, patchDirectMessage } from './directCache';
import { eraseMessage } from './eraseMessage';
import type { Message, Reactions } from './message';
import { detailOf } from './messageRefusals';
import { readMessage } from './readMessage';
import type { ThreadCache } from './threadCache';

const { all, starred, unreadCount } = queryKeys.conversations;

interface Endings<T> {
  done?: (answer: T) => void;
  failed?: (failure: unknown) => void;
  settled?: () => void;
}

/** What follows a request, unless its member has signed out meanwhile. */
export async function follow<T>(request: Promise<T>, { done, failed, settled }: Endings<T>): Promise<T> {
  const session = generationDeSession();
  try {
    const answer = await request;
    if (sessionToujours(session)) done?.(answer);
    return answer;
  } catch (failure) {
    if (sessionToujours(session)) failed?.(failure);
    throw failure;
  } finally {
    if (sessionToujours(session)) settled?.();
  }
}

export const deleteDM = (client: QueryClient, id: string, messageId: string) =>
  follow(api.deleteDirectMessage(id, messageId), { done: () => eraseMessage(client, id, messageId) });

/** For this member alone. */
export const hideDM = (client: QueryClient, id: string, messageId: string) =>
  follow(api.hideMessage(id, messageId), {
    done: () => {
      removeChatMessage(client, ...directKeys(id), messageId);
      invalidateExactly(client, all, starred);
    },
    failed: avertirEchec,
  });

function withReactionToggled(reactions: Reactions | undefined, emoji: string, memberId: string): Reactions {
  const before = reactions?.[emoji] ?? [];
  const members = before.includes(memberId) ? before.filter((one) => one !== memberId) : [...before, memberId];
  return Object.fromEntries(Object.entries({ ...reactions, [emoji]: members }).filter(([, who]) => who.length > 0));
}

/** Nothing for what are no reactions. */
export const readReactions = (served: unknown) => readMessage({ id: '', reactions: served })?.reactions;

export interface ReactionInput {
  messageId: string;
  emoji: string;
}

type ReactionRequest = (id: string, messageId: string, emoji: string) => Promise<{ reactions?: Reactions }>;

// Undoing touches the one field of the one message: a snapshot would take along all that arrived meanwhile.
export const reactionToggler =
  (threads: ThreadCache, request: ReactionRequest) =>
  async (client: QueryClient, id: string, input: ReactionInput, memberId?: string) => {
    const { messageId, emoji } = input;
    const patch = (change: (message: Message) => Message) => threads.patch(client, id, messageId, change);
    const toggle = () =>
      memberId && patch((one) => ({ ...one, reactions: withReactionToggled(one.reactions, emoji, memberId) }));
    const settled = await threads.hold(client, id);
    toggle();
    return follow(request(id, messageId, emoji), {
      done: (answer) => {
        const reactions = readReactions(fieldsOf(answer).reactions);
        if (reactions) patch((one) => ({ ...one, reactions }));
      },
      failed: toggle,
      settled,
    });
  };

export const toggleReaction = reactionToggler(directThreads, api.toggleDMReaction);

type StarRequest = (id: string, messageId: string) => Promise<{ starred?: unknown }>;

export const starToggler =
  (threads: ThreadCache, list: 'dm' | 'group', request: StarRequest) =>
  async (client: QueryClient, id: string, messageId: string) => {
    const star = (value?: boolean) =>
      threads.patch(client, id, messageId, (one) => ({ ...one, isStarred: value ?? !one.isStarred }));
    const resume = await threads.hold(client, id);
    const putBack = await patchCaches(client, [starred], () =>
      patchQuery<api.StarredMessages>(client, starred, (lists) => ({
        ...lists,
        [list]: lists[list].filter((one) => one.id !== messageId),
      })),
    );
    star();
    return follow(request(id, messageId), {
      done: (answer) => {
        const { starred: value } = fieldsOf(answer);
        if (typeof value === 'boolean') star(value);
      },
      failed: () => {
        star();
        putBack();
        toast.error(i18n.t('starredMessages.toggleError'));
      },
      settled: () => {
        resume();
        invalidate(client, starred);
      },
    });
  };

export const toggleStar = starToggler(directThreads, 'dm', api.toggleStarMessage);

export const transcribe = (client: QueryClient, id: string, messageId: string) =>
  follow(api.transcribeMessage(id, messageId), {
    done: ({ transcription }) => patchDirectMessage(client, id, messageId, (one) => ({ ...one, transcription })),
    failed: (failure) => toast.error(i18n.t('chat.transcriptionFailed', { detail: detailOf(failure) })),
  });

export function markRead(client: QueryClient, conversationId: string) {
  socketService.socket?.emit('dm:read', { conversationId });
  const done = () => invalidateExactly(client, all, unreadCount);
  follow(api.markConversationRead(conversationId, SILENTLY), { done }).catch(() => {});
}

/** Null unpins. */
export async function pin(client: QueryClient, id: string, messageId: string | null) {
  const show = (pinnedMessageId: string | null) => patchConversation(client, id, () => ({ pinnedMessageId }));
  await client.cancelQueries({ queryKey: all });
  const before = client.getQueryData<Conversation[]>(all)?.find((one) => one.id === id)?.pinnedMessageId ?? null;
  show(messageId);
  return follow(messageId ? api.pinDMMessage(id, messageId) : api.unpinDMMessage(id), {
    failed: () => {
      show(before);
      toast.error(i18n.t(messageId ? 'directChat.pinError' : 'directChat.unpinError'));
    },
    settled: () => invalidate(client, all),
  });
}
