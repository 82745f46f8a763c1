import { type ComponentRef, type RefObject, useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, useSimultaneousGestures, useTapGesture } from 'react-native-gesture-handler';
import { ouvrirGlissade } from '#/core/messages/swipeDeferral';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ChatSkeleton } from '#/features/chat/composer/ChatSkeleton';
import { FournisseurBalayage, IconeDeReponse } from '#/features/chat/swipe/BalayagePourRepondre';
import { chatScrollActive } from '#/features/chat/swipe/chatScrollActive';
import { useBalayagePourRepondre } from '#/features/chat/swipe/useBalayagePourRepondre';
import { LongList, type LongListRef } from '#/ui/lists/LongList';
import { ChatRow, ROW_MARGIN, type RowShared } from './ChatRow';
import type { ChatViewProps } from './chatViewProps';
import { type ChatListItem, getChatItemType, keyOfItem } from './model/chatListItem';
import { ReadLine, ThreadStart } from './ThreadEnds';
import { useEndKeptInView } from './useEndKeptInView';
import { useReadingOrder } from './useReadingOrder';

type List = RefObject<LongListRef<ChatListItem> | null>;

interface ThreadListProps {
  chat: ChatViewProps;
  rows: ChatListItem[];
  shared: RowShared;
  listRef: List;
  onSwipe: (messageId: string) => void;
  /** Given while a surface is open: a tap on the list closes it. */
  onDismiss: (() => void) | undefined;
}

/** Upright, and held at its end while one is there; it stays put while one reads above. */
const HELD_AT_THE_END = {
  startRenderingFromBottom: true,
  autoscrollToBottomThreshold: 0.15,
  animateAutoScrollToBottom: false,
};
/** The older page is asked for this many screens before the top. */
const SCREENS_AHEAD = 1.5;

/** What is pushed waits while the list is flung. */
function useFling() {
  const close = useRef<() => void>(undefined);
  const end = () => {
    chatScrollActive.set(0);
    close.current?.();
  };
  const begin = () => {
    end();
    chatScrollActive.set(1);
    close.current = ouvrirGlissade();
  };
  return { onMomentumScrollBegin: begin, onMomentumScrollEnd: end };
}

/** Whoever speaks sees their own words, wherever they were reading, and is then left alone. */
function useEndForSpeaker(sent: string | boolean | undefined, list: List) {
  const seen = useRef(sent);
  useEffect(() => {
    if (sent && sent !== seen.current) list.current?.scrollToEnd({ animated: true });
    seen.current = sent;
  }, [sent, list]);
}

export function ThreadList({ chat, rows, shared, listRef, onSwipe, onDismiss }: ThreadListProps) {
  const { messages, currentUserId, isLoading, isLoadingOlder = false, hasMoreOlder = false, onLoadOlder } = chat;
  const { texteTertiaire } = useRefonteV2();
  const { geste, balayage } = useBalayagePourRepondre(onSwipe, shared.isSwipeEnabled);
  const tap = useTapGesture({ enabled: Boolean(onDismiss), runOnJS: true, onActivate: () => onDismiss?.() });
  const gestures = useSimultaneousGestures(geste, tap);
  const fling = useFling();
  const { onScroll, onResize } = useEndKeptInView(listRef);
  const zone = useRef<ComponentRef<typeof View>>(null);
  useReadingOrder(zone);

  const last = messages.at(-1);
  const own = last?.senderId === currentUserId ? last : undefined;
  // What is on its way stands last.
  useEndForSpeaker(last?.status === 'sending' && last.id, listRef);
  useEndForSpeaker(chat.isSendingUnseen, listRef);

  const loadOlder = () => {
    if (hasMoreOlder && !isLoadingOlder) void onLoadOlder?.();
  };

  return (
    <FournisseurBalayage value={balayage}>
      <GestureDetector gesture={gestures} touchAction="pan-y">
        <View collapsable={false} onLayout={onResize} ref={zone} style={styles.zone}>
          <IconeDeReponse couleur={texteTertiaire} gauche={ROW_MARGIN} />
          {rows.length === 0 ? (
            (isLoading && <ChatSkeleton />) || chat.emptyState
          ) : (
            <LongList
              {...fling}
              data={rows}
              keyboardDismissMode="interactive"
              keyOf={keyOfItem}
              ListFooterComponent={<ReadLine readAt={chat.deliveryMode === 'full' ? own?.readAt : undefined} />}
              ListHeaderComponent={
                <ThreadStart
                  accentColor={chat.accentColor}
                  hasMoreOlder={hasMoreOlder}
                  isLoadingOlder={isLoadingOlder}
                  onLoadOlder={loadOlder}
                />
              }
              maintainVisibleContentPosition={HELD_AT_THE_END}
              onContentSizeChange={onResize}
              onScroll={onScroll}
              onStartReached={loadOlder}
              onStartReachedThreshold={SCREENS_AHEAD}
              Row={ChatRow}
              ref={listRef}
              shared={shared}
              testID="chat-liste"
              typeOf={getChatItemType}
            />
          )}
        </View>
      </GestureDetector>
    </FournisseurBalayage>
  );
}

const styles = StyleSheet.create({ zone: { flex: 1, overflow: 'hidden' } });
