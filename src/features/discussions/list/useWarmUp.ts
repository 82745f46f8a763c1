import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { useEffect, useEffectEvent, useState } from 'react';
import { whenIdle } from '#/core/cache/whenIdle';
import { flattenMessagePages } from '#/core/messages/pages';
import { generationDeSession, sessionToujours } from '#/core/session/generation';
import { prefetchChatImages } from '#/features/chat/messages/chatImages';
import { historyQuery } from '#/features/chat/messages/history';
import { warmChatListBuildCache } from '#/features/chat/thread/model/buildCache';
import type { DiscussionItem } from '#/features/discussions/discussionList';
import { groupHistoryQuery } from '#/features/leagues/chat/groupThreads';
import { i18n } from '#/i18n/i18n';

const WARMED_CHATS = 5;
const PAUSE_MS = 200;
const PICTURED_MESSAGES = 20;

async function warmChat(client: QueryClient, item: DiscussionItem, memberId: string) {
  const session = generationDeSession();
  const isDirect = item.type === 'dm';
  const { id } = isDirect ? item.conversation : item.group;
  const { pages } = await (isDirect
    ? client.fetchInfiniteQuery(historyQuery(id))
    : client.fetchInfiniteQuery(groupHistoryQuery(id)));
  if (!sessionToujours(session)) return;
  const messages = flattenMessagePages(pages);
  warmChatListBuildCache(
    id,
    messages,
    memberId,
    i18n.t,
    i18n.language,
    isDirect ? 'dm' : 'group',
    isDirect ? 'full' : 'minimal',
  );
  prefetchChatImages(messages.slice(-PICTURED_MESSAGES));
}

/** Loads the first chats ahead, once, so that they open on their messages. Answers how to do so for one more. */
export function useWarmUp(items: DiscussionItem[], memberId: string) {
  const client = useQueryClient();
  const [first, setFirst] = useState<DiscussionItem[]>();
  if (!first && items.length > 0) setFirst(items.slice(0, WARMED_CHATS));
  // The chat itself says so if its messages can't be loaded.
  const warm = (item: DiscussionItem) => warmChat(client, item, memberId).catch(() => {});
  const warmNow = useEffectEvent(warm);

  useEffect(() => {
    if (!first) return;
    let isWanted = true;
    const warmInTurn = async () => {
      await whenIdle();
      for (const item of first) {
        if (!isWanted) return;
        await warmNow(item);
        await new Promise<void>((resolve) => setTimeout(resolve, PAUSE_MS));
      }
    };
    void warmInTurn();
    return () => {
      isWanted = false;
    };
  }, [first]);
  return warm;
}
