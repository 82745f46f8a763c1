import { infiniteQueryOptions, type QueryClient, replaceEqualDeep } from '@tanstack/react-query';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { mergeMessagesById } from '#/core/messages/mergeMessagesById';
import { type MessagePage, sortMessagesByCreatedAt } from '#/core/messages/message';
import { flattenMessagePages, getMessagesNextPageParam } from '#/core/messages/pages';
import type { MessageHistory } from '#/core/messages/patchers';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { getConversationMessages } from '#/features/chat/conversations/conversationsApi';
import { directThreads } from './directCache';
import type { Message } from './message';
import { isCopyOf, type ThreadCache, withStored } from './threadCache';

type History = MessageHistory<Message>;

/** How far the device's clock may be ahead of the server's. */
const CLOCK_TOLERANCE_MS = 60_000;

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

type FetchPage = (chatId: string, cursor?: string) => Promise<MessagePage<Message>>;

export function createHistory(threads: ThreadCache, fetchPage: FetchPage) {
  /** A send whose answer was lost looks failed. Its message among the newest of the server proves that it wasn't. */
  function settleLocalCopies(client: QueryClient, chatId: string, newest: Message[]) {
    const pages = client.getQueryData<History>(threads.pagedKey(chatId))?.pages;
    const known = new Set(flattenMessagePages(pages).map(({ id }) => id));
    const proves = (stored: Message) => (copy: Message) =>
      isCopyOf(copy, stored) && Date.parse(stored.createdAt) > Date.parse(copy.createdAt) - CLOCK_TOLERANCE_MS;
    for (const stored of newest.filter(({ id }) => !known.has(id))) {
      threads.writeLive(client, chatId, (live) => (live.some(proves(stored)) ? withStored(live, stored) : live));
    }
  }

  /**
   * Asks the server before a failed message is sent again, since nothing would tell it that it has it already. If so,
   * the copy goes. Answers whether the server could be asked; the message shows as being sent meanwhile.
   */
  async function checkNotStored(client: QueryClient, chatId: string, copyId: string): Promise<boolean> {
    const session = generationDeSession();
    const show = (status: Message['status']) => threads.patch(client, chatId, copyId, (copy) => ({ ...copy, status }));
    show('sending');
    const newest = await fetchPage(chatId).catch(() => null);
    if (!sessionToujours(session)) return false;
    show('failed');
    if (newest) settleLocalCopies(client, chatId, newest.messages);
    return newest !== null;
  }

  const query = (chatId: string) =>
    infiniteQueryOptions({
      queryKey: threads.pagedKey(chatId),
      queryFn: async ({ pageParam, client }) => {
        const page = await fetchPage(chatId, pageParam);
        if (!pageParam) settleLocalCopies(client, chatId, page.messages);
        return page;
      },
      initialPageParam: undefined as string | undefined,
      getNextPageParam: getMessagesNextPageParam,
      structuralSharing: keepUnchangedMessages,
      staleTime: QUERY_STALE_TIMES.conversationMessages,
      gcTime: QUERY_GC_TIMES.critical,
    });

  return { query, checkNotStored };
}

export const { query: historyQuery, checkNotStored } = createHistory(directThreads, getConversationMessages);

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
