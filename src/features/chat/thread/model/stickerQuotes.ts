import type { Message } from '#/features/chat/messages/message';

const copies = new WeakMap<Message, Message>();

/** Gives the quote of a sonic sticker its picture, where that sticker is loaded. A copy is made once, for its row to last. */
export function withStickerQuotes(messages: readonly Message[]): readonly Message[] {
  const visuals = new Map<string, string>();
  for (const { id, sonicStickerId, sonicSticker, isDeleted } of messages) {
    if (!isDeleted && sonicStickerId && sonicSticker?.visualUrl) visuals.set(id, sonicSticker.visualUrl);
  }
  if (visuals.size === 0) return messages;
  return messages.map((message) => {
    const { replyTo } = message;
    if (replyTo?.type !== 'SONIC_STICKER' || replyTo.sonicStickerThumbUrl) return message;
    const sonicStickerThumbUrl = visuals.get(replyTo.id);
    if (!sonicStickerThumbUrl) return message;
    const known = copies.get(message);
    if (known?.replyTo?.sonicStickerThumbUrl === sonicStickerThumbUrl) return known;
    const copy = { ...message, replyTo: { ...replyTo, sonicStickerThumbUrl } };
    copies.set(message, copy);
    return copy;
  });
}
