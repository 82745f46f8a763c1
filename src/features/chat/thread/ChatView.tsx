import { useImperativeHandle, useMemo, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ContexteActionsBulleA11y } from '#/features/chat/bubbles/bubbleA11y';
import { FournisseurConversationV2 } from '#/features/chat/bubbles/ConversationV2';
import { createGhostTapGuard } from '#/features/chat/composer/ghostTapGuard';
import { TypingIndicator } from '#/features/chat/composer/TypingIndicator';
import type { Message } from '#/features/chat/messages/message';
import { ChatWallpaper } from '#/features/chat/wallpaper/ChatWallpaper';
import type { LongListRef } from '#/ui/lists/LongList';
import type { RowShared } from './ChatRow';
import { ComposerZone } from './ComposerZone';
import type { BubbleActions, ChatViewProps } from './chatViewProps';
import { MessageMenuHost } from './MessageMenuHost';
import type { ChatListItem } from './model/chatListItem';
import { ThreadList } from './ThreadList';
import { useChatRows } from './useChatRows';
import { useComposing } from './useComposing';
import { useJumpToMessage } from './useJumpToMessage';
import { usePhotoViewer } from './usePhotoViewer';
import { useRaisedMessage } from './useRaisedMessage';
import { useStableActions } from './useStableActions';

/** What the rows share. It stays the same object while messages come and letters are typed. */
function useRowShared(chat: ChatViewProps, own: BubbleActions, highlightedId?: string, raisedId?: string): RowShared {
  const { accentColor, currentUserId = '', showSenderName, deliveryMode, avatarMode, chatGroupId } = chat;
  const isSwipeEnabled = Boolean(chat.enableSwipeReply);
  const repair = useStableActions({ onRetryMessage: chat.onRetryMessage, onDiscardMessage: chat.onDiscardMessage });
  const actions = useStableActions<BubbleActions>({
    ...own,
    onNavigateEvent: chat.onNavigateEvent,
    onOpenKlash: chat.onOpenKlash,
    onPlaceBetEvent: chat.onPlaceBetEvent,
    onPlaceChallengeBet: chat.onPlaceChallengeBet,
    onAcceptChallenge: chat.onAcceptChallenge,
    onDeclineChallenge: chat.onDeclineChallenge,
    onCancelChallenge: chat.onCancelChallenge,
    onViewChallenge: chat.onViewChallenge,
    onOpenSender: chat.onOpenSender,
    onStickerLongPress: chat.onStickerLongPress,
    onReactionToggle: chat.onReactionToggle,
  });
  const bubble = useMemo(
    () => ({ ...actions, accentColor, currentUserId, showSenderName, deliveryMode, avatarMode, chatGroupId }),
    [actions, accentColor, currentUserId, showSenderName, deliveryMode, avatarMode, chatGroupId],
  );
  return useMemo(
    () => ({ bubble, repair, isSwipeEnabled, highlightedId, raisedId }),
    [bubble, repair, isSwipeEnabled, highlightedId, raisedId],
  );
}

/** The body of a direct, league or match chat. Its screen holds the messages and talks to the server. */
export function ChatView({ ref, ...chat }: ChatViewProps) {
  const listRef = useRef<LongListRef<ChatListItem>>(null);
  const rows = useChatRows(chat);
  const composing = useComposing(chat);
  const menu = useRaisedMessage();
  const photo = usePhotoViewer(chat.currentUserId);
  // Two fingers on two pictures open one.
  const [pass] = useState(() => createGhostTapGuard());
  const { highlightedId, jumpTo } = useJumpToMessage(chat, rows, listRef);
  useImperativeHandle(ref, () => ({ scrollToMessage: jumpTo }), [jumpTo]);

  const canReply = chat.enableTextInput && !chat.saisieRemplacee;
  const replying = useStableActions({ onReply: canReply ? ({ id }: Message) => composing.replyTo(id) : undefined });
  const { onSwipe } = useStableActions({ onSwipe: composing.replyTo });
  const own = {
    onScrollToMessage: jumpTo,
    onImagePress: (message: Message) => void (pass() && photo.open(message)),
    onMessageLongPress: chat.enableMessageActions ? menu.raise : undefined,
  };
  const shared = useRowShared(chat, own, highlightedId, menu.raisedId);

  return (
    <FournisseurConversationV2 actif={Boolean(chat.apparenceV2)}>
      <ContexteActionsBulleA11y value={replying}>
        <View style={styles.fill} testID="chat-view">
          <View style={styles.fill}>
            {chat.showWallpaper ? <ChatWallpaper pattern={chat.wallpaperPattern} /> : null}
            <ThreadList
              chat={chat}
              listRef={listRef}
              onDismiss={composing.isAnyOpen ? composing.dismissChatSurfaces : undefined}
              onSwipe={onSwipe}
              rows={rows}
              shared={shared}
            />
            {chat.showTypingIndicator && !chat.voiceRecorder?.isRecording ? (
              <TypingIndicator username={chat.typingUsername ?? ''} />
            ) : null}
            <View style={styles.overList}>{chat.actionsPanel}</View>
          </View>
          <ComposerZone chat={chat} composing={composing} />
        </View>
        {chat.enableMessageActions ? (
          <MessageMenuHost chat={chat} menu={menu} onReply={replying.onReply} rows={rows} shared={shared} />
        ) : null}
        {photo.viewer}
      </ContexteActionsBulleA11y>
    </FournisseurConversationV2>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  overList: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'box-none' },
});
