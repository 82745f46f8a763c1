import type { Message } from '#/features/chat/messages/message';

export type ChatMode = 'dm' | 'group' | 'match';
/** "minimal" stops at sent; "full" goes on to delivered and read. */
export type DeliveryMode = 'off' | 'minimal' | 'full';
export type DeliveryStatus = 'sending' | 'failed' | 'sent' | 'delivered' | 'read';

export type BubbleSegment = { type: 'text' | 'emoji'; value: string } | { type: 'url'; value: string; href: string };

export interface EmojiOnlyPayload {
  /** One to three, in reading order. */
  emojis: string[];
}

/** What a bubble would else work out each time it is drawn. */
export interface MessageDisplayModel {
  formattedTime: string;
  emojiOnlyPayload: EmojiOnlyPayload | null;
  textSegments: BubbleSegment[] | null;
  /** The whole text, when it holds neither link nor emoji. */
  plainTextContent: string | null;
  isPlainTextBubble: boolean;
  isSonicSticker: boolean;
  isEventShare: boolean;
  isKlashShare: boolean;
  isStatusReply: boolean;
  isVoiceMessage: boolean;
  isImage: boolean;
  senderName: string;
  letter: string;
  deliveryStatus: DeliveryStatus | null;
}

/** A group is a run of rows of one sender; its first is the oldest. */
export interface PlaceInGroup {
  isOwn: boolean;
  isFirstInGroup: boolean;
  isLastInGroup: boolean;
}

export interface MessageItem extends PlaceInGroup {
  _type: 'message';
  message: Message;
  display: MessageDisplayModel;
}

export interface StickerRowItem extends PlaceInGroup {
  _type: 'sticker-row';
  messages: [Message, Message];
  formattedTime: string;
}

export interface DateSeparatorItem {
  _type: 'date-separator';
  label: string;
}

export interface SystemItem {
  _type: 'system';
  message: Message;
}

export type ChatListItem = MessageItem | StickerRowItem | DateSeparatorItem | SystemItem;

export const isDateSeparator = (item: ChatListItem) => item._type === 'date-separator';
export const isSystemMessage = (item: ChatListItem) => item._type === 'system';
export const isStickerRow = (item: ChatListItem) => item._type === 'sticker-row';

const RECYCLED_AS = new Map([
  ['SONIC_STICKER', 'sonic'],
  ['VOICE_MESSAGE', 'voice'],
  ['IMAGE', 'image'],
  ['EVENT_SHARE', 'event'],
  ['CHALLENGE', 'event'],
  ['STATUS_REPLY', 'status'],
  ['WALLBET_SHARE', 'klash'],
]);

/** The list hands a row's views only to a row of the same type. */
export function getChatItemType(item: ChatListItem): string {
  if (isDateSeparator(item)) return 'date';
  if (isSystemMessage(item)) return 'system';
  if (isStickerRow(item)) return 'sticker';
  const { type = 'TEXT', challengeId } = item.message;
  return RECYCLED_AS.get(type) ?? (challengeId ? 'event' : 'text');
}

export function messagesOfItem(item: ChatListItem): Message[] {
  if (isDateSeparator(item)) return [];
  return isStickerRow(item) ? item.messages : [item.message];
}

export const keyOfItem = (item: ChatListItem) =>
  isDateSeparator(item) ? `day-${item.label}` : (messagesOfItem(item)[0]?.id ?? '');
