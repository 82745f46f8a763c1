import { infiniteQueryOptions, type QueryClient, replaceEqualDeep } from '@tanstack/react-query';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { mergeMessagesById } from '#/core/messages/mergeMessagesById';
import { type MessagePage, sortMessagesByCreatedAt } from '#/core/messages/message';
import { flattenMessagePages, getMessagesNextPageParam } from '#/core/messages/pages';
import type { MessageHistory } from '#/core/messages/patchers';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { getConversationMessages } from '#/features/chat/conversations/conversationsApi';
import { isCopyOf, patchDirectMessage, withStored, writeLiveList } from './directCache';
import type { Message } from './message';

type History = MessageHistory<Message>;

const { messagesInfinite } = queryKeys.conversations;
/** How far the device's clock may be ahead of the server's. */
const CLOCK_TOLERANCE_MS = 60_000;

/** A send whose answer was lost looks failed. Its message among the newest of the server proves that it wasn't. */
function settleLocalCopies(client: QueryClient, conversationId: string, newest: Message[]) {
  const pages = client.getQueryData<History>(messagesInfinite(conversationId))?.pages;
  const known = new Set(flattenMessagePages(pages).map(({ id }) => id));
  const proves = (stored: Message) => (copy: Message) =>
    isCopyOf(copy, stored) && Date.parse(stored.createdAt) > Date.parse(copy.createdAt) - CLOCK_TOLERANCE_MS;
  for (const stored of newest.filter(({ id }) => !known.has(id))) {
    writeLiveList(client, conversationId, (live) => (live.some(proves(stored)) ? withStored(live, stored) : live));
  }
}

/**
 * Asks the server before a failed message is sent again, since nothing would tell it that it has it already. If so,
 * the copy goes. Answers whether the server could be asked; the message shows as being sent meanwhile.
 */
export async function checkNotStored(client: QueryClient, conversationId: string, copyId: string): Promise<boolean> {
  const session = generationDeSession();
  const show = (status: Message['status']) =>
    patchDirectMessage(client, conversationId, copyId, (copy) => ({ ...copy, status }));
  show('sending');
  const newest = await getConversationMessages(conversationId).catch(() => null);
  if (!sessionToujours(session)) return false;
  show('failed');
  if (newest) settleLocalCopies(client, conversationId, newest.messages);
  return newest !== null;
}

/** A page fetched again is shifted by what is new: a message is recognised by its id, or every row would be redrawn. */
function keepUnchangedMessages(before: unknown, after: unknown) {
  if (!before) return after;
  const { pages: old } = before as History;
  const known = new Map(flattenMessagePages(old).map((message) => [message.id, message]));
  const shared = (page: MessagePage<Message>) =>
    old.includes(page)
      ? page
      : { ...page, messages: page.messages.map((message) => replaceEqualDeep(known.get(message.id), message)) };
  return { ...(after as History), pages: (after as History).pages.map(shared) };
}

export const historyQuery = (conversationId: string) =>
  infiniteQueryOptions({
    queryKey: messagesInfinite(conversationId),
    queryFn: async ({ pageParam, client }) => {
      const page = await getConversationMessages(conversationId, pageParam);
      if (!pageParam) settleLocalCopies(client, conversationId, page.messages);
      return page;
    },
    initialPageParam: undefined as string | undefined,
    getNextPageParam: getMessagesNextPageParam,
    structuralSharing: keepUnchangedMessages,
    staleTime: QUERY_STALE_TIMES.conversationMessages,
    gcTime: QUERY_GC_TIMES.critical,
  });

/**
 * All that is known of a chat, oldest first. What is being sent stands last, where the server will put it: its time
 * is the device's, by which it would jump over the message sent just before.
 */
export function mergeThread(pages: MessagePage<Message>[] | undefined, live: Message[] = []): Message[] {
  const isSending = ({ status }: Message) => status === 'sending';
  const settled = live.filter((message) => !isSending(message));
  const merged = mergeMessagesById(flattenMessagePages(pages), settled);
  return [...sortMessagesByCreatedAt(merged), ...live.filter(isSending)];
}
