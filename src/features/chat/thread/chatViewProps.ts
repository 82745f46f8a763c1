import type { ReactNode, Ref } from 'react';
import type { SharedValue } from 'react-native-reanimated';
import type { RowViews } from '#/features/chat/menu/mesurerBulle';
import type { Message } from '#/features/chat/messages/message';
import type { WallpaperPattern } from '#/features/chat/messages/wallpaperPattern';
import type { Challenge } from '#/features/social/challenges/challenge';
import type { ChatMode, DeliveryMode } from './model/chatListItem';

export type AvatarMode = 'none' | 'sender';

/** What the cards and names inside bubbles lead to. */
export interface CardActions {
  onNavigateEvent?: (eventId: string) => void;
  onOpenKlash?: (klashId: string) => void;
  /** `choice` is the code of an outcome. */
  onPlaceBetEvent?: (eventId: string, choice?: string) => void;
  onPlaceChallengeBet?: (message: Message) => void;
  onAcceptChallenge?: (challengeId: string, amount: number, side: 'A' | 'B') => void;
  onDeclineChallenge?: (challengeId: string) => void;
  onCancelChallenge?: (challengeId: string) => void;
  onViewChallenge?: (challenge: Challenge) => void;
  onOpenSender?: (senderId: string) => void;
  onStickerLongPress?: (stickerId: string, message: Message) => void;
  onReactionToggle?: (messageId: string, emoji: string) => void;
}

/** Every bubble gets the same ones, and they keep their identity. */
export interface BubbleActions extends CardActions {
  onMessageLongPress?: (message: Message, views: RowViews) => void;
  onImagePress?: (message: Message) => void;
  onScrollToMessage?: (messageId: string) => void;
}

type OnMessage = (message: Message) => void;

/** The menu of a message offers those that are given. */
export interface MenuActions {
  onRetryMessage?: OnMessage;
  onDiscardMessage?: OnMessage;
  onStarMessage?: OnMessage;
  /** Unpins the one that is pinned. */
  onPinMessage?: OnMessage;
  onHideMessage?: OnMessage;
  onDeleteMessage?: OnMessage;
  /** Which of the member's own messages can be deleted; all when absent. */
  canDelete?: (message: Message) => boolean;
  onTranscribeMessage?: OnMessage;
}

interface Composing {
  /** True for the input bar and its panel, false for the toolbar of a match. */
  enableTextInput?: boolean;
  enableVoice?: boolean;
  enableImages?: boolean;
  enableSonicPicker?: boolean;
  enableGifPicker?: boolean;
  hasGifPack?: boolean;
  inputPlaceholder?: string;
  isSendPending?: boolean;
  isImagePending?: boolean;
  imageUploadPending?: boolean;
  /** What has no copy in the thread is on its way, such as a photo. */
  isSendingUnseen?: boolean;
  /** Stands in the place of the whole composer. */
  saisieRemplacee?: ReactNode;
  /** Stands between the list and the composer. */
  notice?: ReactNode;
  showTypingIndicator?: boolean;
  typingUsername?: string;
  onTypingChange?: () => void;
  /** A chat without an input sends a chosen emoji through it too. */
  onSendText?: (text: string, replyToId?: string) => void;
  onSendSonicSticker?: (stickerId: string, replyToId?: string) => void;
  onSendGif?: (url: string) => void;
  onCreateSticker?: () => void;
  onPickImage?: () => void;
  /** `isKept`: it has ended without a press, and waits to be sent. */
  voiceRecorder?: { isRecording: boolean; isKept?: boolean; duration: number; metering: SharedValue<number> };
  onVoiceStart?: () => void;
  onVoiceCancel?: () => void;
  onVoiceSend?: () => void;
  /** Lies over the bottom of the list. The screen holds whether it is open, and says so by `showActions`. */
  actionsPanel?: ReactNode;
  showActions?: boolean;
  onShowActions?: (isOpen: boolean) => void;
}

export interface ChatViewHandle {
  /** Loads older pages until the message is there, brings it into view and lights it up. */
  scrollToMessage: (messageId: string) => void;
}

/** A feature whose flag is missing is off. */
export interface ChatViewProps extends CardActions, MenuActions, Composing {
  ref?: Ref<ChatViewHandle>;
  mode: ChatMode;
  /** Oldest first. */
  messages: readonly Message[];
  currentUserId: string | undefined;
  /** The id of the conversation, league or match: names its built rows and its draft. */
  cacheKey: string | undefined;
  deliveryMode?: DeliveryMode;
  isLoading?: boolean;
  isLoadingOlder?: boolean;
  hasMoreOlder?: boolean;
  /** Settles once the page is there; false when it couldn't be loaded. */
  onLoadOlder?: () => Promise<boolean>;
  /** Reads again what is loaded; false when that failed. */
  onLoadNewest?: () => Promise<boolean>;
  /** Is jumped to whenever it changes. */
  scrollToMessageId?: string;
  emptyState?: ReactNode;
  apparenceV2?: boolean;
  accentColor?: string;
  avatarMode?: AvatarMode;
  showSenderName?: boolean;
  chatGroupId?: string;
  showWallpaper?: boolean;
  wallpaperPattern?: WallpaperPattern;
  pinnedMessageId?: string | null;
  enableMessageActions?: boolean;
  enableSwipeReply?: boolean;
}
