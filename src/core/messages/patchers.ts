import type { InfiniteData, QueryClient, QueryKey } from '@tanstack/react-query';
import { patchQuery } from '#/core/cache/patchQuery';
import type { MessageBase, MessagePage } from './message';

// A chat's messages lie in two entries: the paged history, and the live list of what came or went since.

export type MessageHistory<M extends MessageBase> = InfiniteData<MessagePage<M>, string | undefined>;

export interface ChatSnapshot<M extends MessageBase> {
  infinite: MessageHistory<M> | undefined;
  flat: MessagePage<M> | undefined;
}

/** Only the pages that hold such a message are rebuilt: the others keep their identity, and so do their rows. */
function rewrite<M extends MessageBase>(
  client: QueryClient,
  pagedKey: QueryKey,
  liveKey: QueryKey,
  test: (message: M) => boolean,
  change: (message: M) => M | M[],
) {
  const holds = (page: MessagePage<M>) => page.messages.some(test);
  const rewritten = (page: MessagePage<M>) =>
    holds(page) ? { ...page, messages: page.messages.flatMap((one) => (test(one) ? change(one) : one)) } : page;
  patchQuery<MessageHistory<M>>(client, pagedKey, (history) =>
    history.pages.some(holds) ? { ...history, pages: history.pages.map(rewritten) } : undefined,
  );
  patchQuery<MessagePage<M>>(client, liveKey, (live) => (holds(live) ? rewritten(live) : undefined));
}

export const patchChatMessagesWhere = <M extends MessageBase>(
  client: QueryClient,
  pagedKey: QueryKey,
  liveKey: QueryKey,
  test: (message: M) => boolean,
  change: (message: M) => M,
) => rewrite(client, pagedKey, liveKey, test, change);

/** Answers both entries as they were. */
export function patchChatMessage<M extends MessageBase>(
  client: QueryClient,
  pagedKey: QueryKey,
  liveKey: QueryKey,
  messageId: string,
  change: (message: M) => M,
): ChatSnapshot<M> {
  const snapshot: ChatSnapshot<M> = { infinite: client.getQueryData(pagedKey), flat: client.getQueryData(liveKey) };
  rewrite<M>(client, pagedKey, liveKey, ({ id }) => id === messageId, change);
  return snapshot;
}

export const removeChatMessage = (client: QueryClient, pagedKey: QueryKey, liveKey: QueryKey, messageId: string) =>
  rewrite(
    client,
    pagedKey,
    liveKey,
    ({ id }) => id === messageId,
    () => [],
  );

/** Also takes away what has arrived since the snapshot: to undo one change, patch its field back instead. */
export function restoreChatMessageCaches<M extends MessageBase>(
  client: QueryClient,
  pagedKey: QueryKey,
  liveKey: QueryKey,
  { infinite, flat }: ChatSnapshot<M>,
) {
  client.setQueryData(pagedKey, infinite);
  client.setQueryData(liveKey, flat);
}
