import { type RefObject, useEffect, useEffectEvent, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { toast } from '#/core/toast';
import type { LongListRef } from '#/ui/lists/LongList';
import type { ChatViewProps } from './chatViewProps';
import { type ChatListItem, messagesOfItem } from './model/chatListItem';

const HIGHLIGHT_MS = 1600;
/** A list that has just got its rows is still placing them. */
const SETTLING_MS = 150;
const MOST_PASSES = 12;

interface Wanted {
  id: string;
  /** It may be newer than all that is loaded: a notification comes before its message does. */
  mayBeNew?: boolean;
}

type Chat = Pick<
  ChatViewProps,
  'scrollToMessageId' | 'isLoading' | 'isLoadingOlder' | 'hasMoreOlder' | 'onLoadOlder' | 'onLoadNewest'
>;

/** Loads pages until a message is there, brings it into view and lights it up for a moment. */
export function useJumpToMessage(
  { scrollToMessageId, isLoading, isLoadingOlder, hasMoreOlder, onLoadOlder, onLoadNewest }: Chat,
  rows: ChatListItem[],
  list: RefObject<LongListRef<ChatListItem> | null>,
) {
  const { t } = useTranslation();
  const [wanted, want] = useState<Wanted>();
  const wantedId = wanted?.id;
  const readFor = useRef<Wanted>(undefined);
  const [readings, setReadings] = useState(0);
  const [highlightedId, highlight] = useState<string>();
  const [passes, setPasses] = useState(0);
  const lastPlace = useRef<number>(undefined);
  const index = wantedId ? rows.findIndex((row) => messagesOfItem(row).some(({ id }) => id === wantedId)) : -1;
  const isBusy = Boolean(isLoading || isLoadingOlder);
  const loaded = rows.length;

  const [askedId, setAskedId] = useState<string>();
  if (scrollToMessageId !== askedId) {
    setAskedId(scrollToMessageId);
    if (scrollToMessageId) want({ id: scrollToMessageId, mayBeNew: true });
  }

  // Rows that were never drawn have guessed heights: each pass measures more of them, and lands nearer.
  const show = useEffectEvent(() => {
    const { startIndex = 0, endIndex = 0 } = list.current?.computeVisibleIndices() ?? {};
    const place = list.current?.getLayout(index);
    const hasLanded = passes > 0 && index >= startIndex && index <= endIndex && place?.y === lastPlace.current;
    lastPlace.current = place?.y;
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
    want(undefined);
    highlight(wantedId);
  });

  const giveUp = (reason: 'refonteV2.conversation.erreurMessages' | 'chat.olderFailed' | 'chat.messageIntrouvable') => {
    want((now) => (now === wanted ? undefined : now));
    toast.info(t(reason));
  };

  const lookFurther = useEffectEvent(async () => {
    if (wanted?.mayBeNew && onLoadNewest && readFor.current !== wanted) {
      readFor.current = wanted;
      if (await onLoadNewest()) setReadings((count) => count + 1);
      else giveUp('refonteV2.conversation.erreurMessages');
    } else if (!hasMoreOlder) giveUp('chat.messageIntrouvable');
    else if (!(await onLoadOlder?.())) giveUp('chat.olderFailed');
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: each pass and each reading is followed by the next.
  useEffect(() => {
    if (!wantedId || (index < 0 ? isBusy || loaded === 0 : isLoadingOlder)) return;
    const timer = index < 0 ? setTimeout(() => lookFurther()) : setTimeout(() => show(), SETTLING_MS);
    return () => clearTimeout(timer);
  }, [wantedId, index, isBusy, isLoadingOlder, loaded, passes, readings]);

  useEffect(() => {
    if (!highlightedId) return;
    const timer = setTimeout(() => highlight(undefined), HIGHLIGHT_MS);
    return () => clearTimeout(timer);
  }, [highlightedId]);

  return { highlightedId, jumpTo: (id: string) => want({ id }) };
}
