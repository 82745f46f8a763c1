import type { MessageItem } from '#/features/chat/thread/model/chatListItem';

export type BubbleKind =
  'deleted' | 'sticker' | 'stickerReply' | 'voice' | 'photo' | 'card' | 'klash' | 'emoji' | 'text';

/** Which drawing a message gets; null for none. */
export function bubbleKind({ message, display }: MessageItem): BubbleKind | null {
  // Before all others: a deleted card or sticker keeps what it was drawn from.
  if (message.isDeleted) return 'deleted';
  if (display.isSonicSticker) {
    if (!message.sonicStickerId) return null;
    return message.replyTo ? 'stickerReply' : 'sticker';
  }
  if (display.isVoiceMessage) return 'voice';
  if (display.isImage) return 'photo';
  if (display.isEventShare) return 'card';
  if (display.isKlashShare) return 'klash';
  return display.emojiOnlyPayload ? 'emoji' : 'text';
}
