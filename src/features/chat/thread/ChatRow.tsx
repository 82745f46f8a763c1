import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { ChatBubble } from '#/features/chat/bubbles/ChatBubble';
import { ChatStickerRow } from '#/features/chat/bubbles/ChatStickerRow';
import { useConversationV2 } from '#/features/chat/bubbles/ConversationV2';
import type { ChatBubbleProps } from '#/features/chat/bubbles/chatBubbleProps';
import { DateSeparator } from '#/features/chat/bubbles/DateSeparator';
import { SystemMessage } from '#/features/chat/bubbles/SystemMessage';
import { estRenvoyable, habillageDeLaRangee } from '#/features/chat/messages/failedMessages';
import { isAnswerable, senderNameOf } from '#/features/chat/messages/message';
import { BarreEchecV2 } from '#/features/chat/repair/BarreEchecV2';
import { RangeeGlissable } from '#/features/chat/swipe/BalayagePourRepondre';
import { typeGlissable } from '#/features/chat/swipe/balayageDeListe';
import type { RowProps } from '#/ui/lists/LongList';
import type { MenuActions } from './chatViewProps';
import { EarlierFailureBar } from './EarlierFailureBar';
import type { ChatListItem, MessageItem } from './model/chatListItem';

/** What all rows of a chat get alike. */
export interface RowShared {
  bubble: Omit<ChatBubbleProps, 'item'>;
  repair: Pick<MenuActions, 'onRetryMessage' | 'onDiscardMessage'>;
  isSwipeEnabled: boolean;
  highlightedId?: string;
  raisedId?: string;
}

/** A row without what stands around it: the menu raises a copy of this. */
export function RowContent({ item, shared: { bubble, highlightedId, raisedId } }: RowProps<ChatListItem, RowShared>) {
  switch (item._type) {
    case 'date-separator':
      return <DateSeparator label={item.label} />;
    case 'system':
      return <SystemMessage currentUserId={bubble.currentUserId} message={item.message} />;
    case 'sticker-row':
      return (
        <ChatStickerRow
          avatarMode={bubble.avatarMode}
          item={item}
          onMessageLongPress={bubble.onMessageLongPress}
          onStickerLongPress={bubble.onStickerLongPress}
          senderDisplayName={senderNameOf(item.messages[0])}
          stickerSouleveId={item.messages.find(({ id }) => id === raisedId)?.id ?? null}
        />
      );
    case 'message':
      return (
        <ChatBubble
          {...bubble}
          estSoulevee={item.message.id === raisedId}
          isHighlighted={item.message.id === highlightedId}
          item={item}
          senderDisplayName={item.display.senderName}
        />
      );
  }
}

function FailedRow({ item, shared }: RowProps<MessageItem, RowShared>) {
  const isV2 = useConversationV2();
  const { message } = item;
  const { onRetryMessage, onDiscardMessage } = shared.repair;
  const Bar = isV2 ? BarreEchecV2 : EarlierFailureBar;
  return (
    <>
      <View style={!isV2 && styles.dimmed}>
        <RowContent item={item} shared={shared} />
      </View>
      <View style={styles.bar}>
        <Bar
          message={message}
          onRenvoyer={estRenvoyable(message) ? onRetryMessage : undefined}
          onSupprimer={onDiscardMessage}
        />
      </View>
    </>
  );
}

function Dressed({ item, shared }: RowProps<ChatListItem, RowShared>) {
  const content = <RowContent item={item} shared={shared} />;
  if (item._type !== 'message') return content;
  const { message } = item;
  const dressing = habillageDeLaRangee(message, shared.bubble.currentUserId, shared.isSwipeEnabled);
  if (dressing === 'reparation') return <FailedRow item={item} shared={shared} />;
  const canSwipe = dressing === 'glissable' && typeGlissable(message.type) && isAnswerable(message);
  return canSwipe ? <RangeeGlissable id={message.id}>{content}</RangeeGlissable> : content;
}

export const ChatRow = memo(function ChatRow(row: RowProps<ChatListItem, RowShared>) {
  return (
    <View style={styles.row} testID="chat-rangee">
      <Dressed {...row} />
    </View>
  );
});

export const ROW_MARGIN = ESPACES_V2.ml;

const styles = StyleSheet.create({
  row: { paddingHorizontal: ROW_MARGIN },
  dimmed: { opacity: 0.55 },
  bar: { marginTop: -ESPACES_V2.xs, marginBottom: ESPACES_V2.s },
});
