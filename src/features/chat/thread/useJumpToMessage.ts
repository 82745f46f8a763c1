import { type RefObject, useEffect, useEffectEvent, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from '#/core/toast';
import type { LongListRef } from '#/ui/lists/LongList';
import type { ChatViewProps } from './chatViewProps';
import { type ChatListItem, messagesOfItem } from './model/chatListItem';

const HIGHLIGHT_MS = 1600;
/** A list that has just got its rows is still placing them. */
const SETTLING_MS = 150;
const MOST_PASSES = 12;

/** Pages back until a message is loaded, brings it into view and lights it up for a moment. */
export function useJumpToMessage(
  { scrollToMessageId, isLoading, isLoadingOlder, hasMoreOlder, onLoadOlder }: ChatViewProps,
  rows: ChatListItem[],
  list: RefObject<LongListRef<ChatListItem> | null>,
) {
  const { t } = useTranslation();
  const [wantedId, jumpTo] = useState<string>();
  const [highlightedId, highlight] = useState<string>();
  const [passes, setPasses] = useState(0);
  const index = wantedId ? rows.findIndex((row) => messagesOfItem(row).some(({ id }) => id === wantedId)) : -1;
  const isBusy = Boolean(isLoading || isLoadingOlder);
  const loaded = rows.length;

  const [askedId, setAskedId] = useState<string>();
  if (scrollToMessageId !== askedId) {
    setAskedId(scrollToMessageId);
    if (scrollToMessageId) jumpTo(scrollToMessageId);
  }

  // Rows that were never drawn have guessed heights: each pass measures more of them, and lands nearer.
  const show = useEffectEvent(() => {
    const { startIndex = 0, endIndex = 0 } = list.current?.computeVisibleIndices() ?? {};
    const hasLanded = passes > 0 && index >= startIndex && index <= endIndex;
    const place = list.current?.getLayout(index);
    if (place && list.current) {
      const above = Math.max(0, (list.current.getWindowSize().height - place.height) / 2);
      list.current.scrollToOffset({
        offset: Math.max(0, place.y - above),
        skipFirstItemOffset: false,
        animated: false,
      });
    }
    if (!hasLanded && passes < MOST_PASSES) return setPasses(passes + 1);
    setPasses(0);
    jumpTo(undefined);
    highlight(wantedId);
  });

  const lookFurther = useEffectEvent(async () => {
    if (hasMoreOlder && (await onLoadOlder?.())) return;
    jumpTo(undefined);
    toast.info(t(hasMoreOlder ? 'chat.olderFailed' : 'chat.messageIntrouvable'));
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: each pass is followed by the next.
  useEffect(() => {
    if (!wantedId || (index < 0 ? isBusy || loaded === 0 : isLoadingOlder)) return;
    const timer = index < 0 ? setTimeout(() => lookFurther()) : setTimeout(() => show(), SETTLING_MS);
    return () => clearTimeout(timer);
  }, [wantedId, index, isBusy, isLoadingOlder, loaded, passes]);

  useEffect(() => {
    if (!highlightedId) return;
    const timer = setTimeout(() => highlight(undefined), HIGHLIGHT_MS);
    return () => clearTimeout(timer);
  }, [highlightedId]);

  return { highlightedId, jumpTo };
}
