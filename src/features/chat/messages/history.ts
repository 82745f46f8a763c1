import { infiniteQueryOptions, type QueryClient, replaceEqualDeep } from '@tanstack/react-query';
import { sessionOver } from '#/core/api/requestMarks';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { mergeMessagesById } from '#/core/messages/mergeMessagesById';
import { isLocalCopy, type MessagePage, sortMessagesByCreatedAt } from '#/core/messages/message';
import { flattenMessagePages, getMessagesNextPageParam } from '#/core/messages/pages';
import type { MessageHistory } from '#/core/messages/patchers';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { getConversationMessages } from '#/features/chat/conversations/conversationsApi';
import { directThreads } from './directCache';
import type { Message } from './message';
import { isCopyOf, type ThreadCache, withStored } from './threadCache';
import { releaseStoredFiles } from './unsentFiles';

type History = MessageHistory<Message>;

/** How far the device's clock may be ahead of the server's. */
const CLOCK_TOLERANCE_MS = 60_000;
const MESSAGES_PER_PAGE = 30;
/** Whoever has read back so many pages looks for something old: from there on they are long ones. */
const SHORT_PAGES = 3;
const MESSAGES_PER_LONG_PAGE = 100;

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

type FetchPage = (chatId: string, cursor?: string, limit?: number) => Promise<MessagePage<Message>>;

export function createHistory(threads: ThreadCache, fetchPage: FetchPage) {
  const pagesOf = (client: QueryClient, chatId: string) =>
    client.getQueryData<History>(threads.pagedKey(chatId))?.pages ?? [];

  /** A send whose answer was lost looks failed. Its message among the newest of the server proves that it wasn't. */
  function settleLocalCopies(client: QueryClient, chatId: string, newest: Message[]) {
    const known = new Set(flattenMessagePages(pagesOf(client, chatId)).map(({ id }) => id));
    const proves = (stored: Message) => (copy: Message) =>
      isCopyOf(copy, stored) && Date.parse(stored.createdAt) > Date.parse(copy.createdAt) - CLOCK_TOLERANCE_MS;
    for (const stored of newest.filter(({ id }) => !known.has(id))) {
      threads.writeLive(client, chatId, (live) => (live.some(proves(stored)) ? withStored(live, stored) : live));
    }
    releaseStoredFiles(chatId, newest);
  }

  /** What the server has of a chat now. It settles what became of sends whose answer was lost. */
  async function readNewest(client: QueryClient, chatId: string): Promise<Message[]> {
    const session = generationDeSession();
    const { messages } = await fetchPage(chatId);
    if (!sessionToujours(session)) throw sessionOver();
    settleLocalCopies(client, chatId, messages);
    return messages;
  }

  /** After a lost answer: the message that the server has stored for this copy all the same, if it has. */
  async function findStored(client: QueryClient, chatId: string, copy: Message): Promise<Message | undefined> {
    const isWaiting = () => threads.readLive(client, chatId).some(({ id }) => id === copy.id);
    // A push may have brought it already.
    if (isWaiting()) await readNewest(client, chatId);
    const isStored = (one: Message) => !isLocalCopy(one) && isCopyOf(copy, one);
    return isWaiting() ? undefined : threads.readAll(client, chatId).findLast(isStored);
  }

  /**
   * Asks the server before a failed message is sent again, since nothing would tell it that it has it already. If so,
   * the copy goes. Answers whether the server could be asked; the message shows as being sent meanwhile.
   */
  async function checkNotStored(client: QueryClient, chatId: string, copyId: string): Promise<boolean> {
    const show = (status: Message['status']) => threads.patch(client, chatId, copyId, (copy) => ({ ...copy, status }));
    show('sending');
    const isAsked = await readNewest(client, chatId).then(
      () => true,
      () => false,
    );
    show('failed');
    return isAsked;
  }

  const query = (chatId: string) =>
    infiniteQueryOptions({
      queryKey: threads.pagedKey(chatId),
      queryFn: async ({ pageParam, client }) => {
        const isLong = pageParam !== undefined && pagesOf(client, chatId).length >= SHORT_PAGES;
        const page = await fetchPage(chatId, pageParam, isLong ? MESSAGES_PER_LONG_PAGE : MESSAGES_PER_PAGE);
        if (!pageParam) settleLocalCopies(client, chatId, page.messages);
        return page;
      },
      initialPageParam: undefined as string | undefined,
      getNextPageParam: getMessagesNextPageParam,
      structuralSharing: keepUnchangedMessages,
      staleTime: QUERY_STALE_TIMES.conversationMessages,
      gcTime: QUERY_GC_TIMES.critical,
    });

  return { query, checkNotStored, findStored, readNewest };
}

export type ChatHistory = ReturnType<typeof createHistory>;

export const directHistory = createHistory(directThreads, getConversationMessages);

export const { query: historyQuery, checkNotStored } = directHistory;

/** What is older than all loaded pages comes with its own: in between, messages may be missing that nobody pushed. */
function withoutGap(pages: MessagePage<Message>[], live: Message[]) {
  const last = pages.at(-1);
  if (live.length === 0 || !last || getMessagesNextPageParam(last) === undefined) return live;
  const oldest = Date.parse(sortMessagesByCreatedAt(last.messages)[0]?.createdAt ?? '');
  return live.filter((message) => isLocalCopy(message) || !(Date.parse(message.createdAt) < oldest));
}

/**
 * All that is known of a chat, oldest first. What is being sent stands last, where the server will put it: its time
 * is the device's, by which it would jump over the message sent just before.
 */
export function mergeThread(pages: MessagePage<Message>[] = [], live: Message[] = []): Message[] {
  const isSending = ({ status }: Message) => status === 'sending';
  const settled = withoutGap(pages, live).filter((message) => !isSending(message));
  const merged = mergeMessagesById(flattenMessagePages(pages), settled);
  return [...sortMessagesByCreatedAt(merged), ...live.filter(isSending)];
}
