import type { QueryClient } from '@tanstack/react-query';
import { invalidateExactly } from '#/core/cache/invalidate';
import { queryKeys } from '#/core/cache/queryKeys';
import { isLocalCopy, type MessagePage } from '#/core/messages/message';
import { patchChatMessage, patchChatMessagesWhere } from '#/core/messages/patchers';
import type { Message } from './message';

const { messages: liveKey, messagesInfinite: pagedKey } = queryKeys.conversations;

export const directKeys = (conversationId: string) => [pagedKey(conversationId), liveKey(conversationId)] as const;

export const patchDirectMessage = (
  client: QueryClient,
  conversationId: string,
  messageId: string,
  change: (message: Message) => Message,
) => patchChatMessage(client, ...directKeys(conversationId), messageId, change);

export const patchDirectMessagesWhere = (
  client: QueryClient,
  conversationId: string,
  test: (message: Message) => boolean,
  change: (message: Message) => Message,
) => patchChatMessagesWhere(client, ...directKeys(conversationId), test, change);

export const readLiveList = (client: QueryClient, conversationId: string) =>
  client.getQueryData<MessagePage<Message>>(liveKey(conversationId))?.messages ?? [];

/** Starts the list where there is none. */
export function writeLiveList(client: QueryClient, conversationId: string, change: (live: Message[]) => Message[]) {
  const before = readLiveList(client, conversationId);
  const messages = change(before);
  if (messages !== before) client.setQueryData(liveKey(conversationId), { messages, hasMore: false });
}

export const isCopyOf = (copy: Message, stored: Message) =>
  isLocalCopy(copy) &&
  copy.senderId === stored.senderId &&
  copy.content === stored.content &&
  (copy.type ?? 'TEXT') === (stored.type ?? 'TEXT') &&
  (copy.type !== 'SONIC_STICKER' || copy.sonicStickerId === stored.sonicStickerId) &&
  (copy.type !== 'EVENT_SHARE' || copy.eventId === stored.eventId);

/** The live list with a stored message: once, and in the place of its local copy. */
export function withStored(live: Message[], stored: Message): Message[] {
  if (live.some(({ id }) => id === stored.id)) return live;
  const copy = live.find((one) => isCopyOf(one, stored));
  return [...live.filter((one) => one !== copy), stored];
}

/**
 * Drops a fetch of the history whose answer would hide a change, and answers how to take it up again: a chat that was
 * catching up would else lack what it missed. A first load hides nothing, and goes on.
 */
export async function holdHistory(client: QueryClient, conversationId: string): Promise<() => void> {
  const queryKey = pagedKey(conversationId);
  const state = client.getQueryState(queryKey);
  if (!state?.data || state.fetchStatus === 'idle') return () => {};
  await client.cancelQueries({ queryKey });
  return state.fetchMeta?.fetchMore ? () => {} : () => invalidateExactly(client, queryKey);
}

/** Has the pages of every direct chat fetched again: at once where it is open, else when it is opened. */
export const refreshHistories = (client: QueryClient) =>
  void client.invalidateQueries({
    queryKey: queryKeys.conversations.all,
    predicate: ({ queryKey }) => queryKey[3] === 'infinite',
  });
