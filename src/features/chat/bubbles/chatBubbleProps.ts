import type { RowViews } from '#/features/chat/menu/mesurerBulle';
import type { Message } from '#/features/chat/messages/message';
import type { AvatarMode, BubbleActions } from '#/features/chat/thread/chatViewProps';
import type { DeliveryMode, MessageItem } from '#/features/chat/thread/model/chatListItem';

/** Opens the menu of a message, which measures the views of its row. */
export type OnMessageLongPress = (message: Message, views: RowViews) => void;

export interface ChatBubbleProps extends BubbleActions {
  onMessageLongPress?: OnMessageLongPress;
  item: MessageItem;
  /** The list has just jumped to it. */
  isHighlighted?: boolean;
  /** The menu shows a raised copy in its stead. */
  estSoulevee?: boolean;
  accentColor?: string;
  currentUserId: string;
  showSenderName?: boolean;
  deliveryMode?: DeliveryMode;
  avatarMode?: AvatarMode;
  senderDisplayName?: string;
  /** In the chat of a league. */
  chatGroupId?: string;
}

/** By identity, callbacks too: the list keeps an item for as long as its message and its place in a burst hold. */
export function chatBubblePropsAreEqual(previous: ChatBubbleProps, next: ChatBubbleProps): boolean {
  const names = Object.keys({ ...previous, ...next }) as (keyof ChatBubbleProps)[];
  return names.every((name) => previous[name] === next[name]);
}
