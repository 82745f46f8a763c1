import { isLocalCopy } from '#/core/messages/message';
import { toast } from '#/core/toast';
import type { EtatDuMenuBulle, GestesDuMenuBulle } from '#/features/chat/menu/actionsDuMenuBulle';
import { estRenvoyable } from '#/features/chat/messages/failedMessages';
import type { Message } from '#/features/chat/messages/message';
import { i18n } from '#/i18n/i18n';
import { clipboard } from '#/platform/clipboard';
import type { ChatViewProps } from './chatViewProps';

type OnMessage = ((message: Message) => void) | undefined;

/** What the view does itself. */
export interface OwnGestures {
  onReply: OnMessage;
  onMoreReactions: OnMessage;
  onReport: OnMessage;
}

const copy = ({ content }: Message) =>
  clipboard.write(content ?? '').then(
    () => toast.success(i18n.t('chat.copied')),
    () => toast.error(i18n.t('chat.copyFailed')),
  );

/** The state of a message and what can be done with it. A deleted one can only be hidden. */
export function menuOffer(message: Message, chat: ChatViewProps, own: OwnGestures) {
  const { id, sonicStickerId } = message;
  const { onReactionToggle, onStickerLongPress } = chat;
  const bound = (action: OnMessage) => action && (() => action(message));
  const etat: EtatDuMenuBulle = {
    isFailed: message.status === 'failed',
    isTextMessage: Boolean(message.content?.trim()),
    isVoiceMessage: message.type === 'VOICE_MESSAGE',
    hasTranscription: Boolean(message.transcription),
    canPin: !isLocalCopy(message),
    isOwnMessage: message.senderId === chat.currentUserId,
  };
  const gestes: GestesDuMenuBulle = {
    onRetry: estRenvoyable(message) ? bound(chat.onRetryMessage) : undefined,
    onDiscard: bound(chat.onDiscardMessage),
    onReply: bound(own.onReply),
    onCopy: bound(copy),
    onVoirSticker: sonicStickerId && onStickerLongPress ? () => onStickerLongPress(sonicStickerId, message) : undefined,
    onTranscribe: bound(chat.onTranscribeMessage),
    onStar: bound(chat.onStarMessage),
    onPin: bound(chat.onPinMessage),
    onHide: bound(chat.onHideMessage),
    onDelete: chat.canDelete?.(message) === false ? undefined : bound(chat.onDeleteMessage),
    onReport: bound(own.onReport),
    onReact: onReactionToggle && ((emoji) => onReactionToggle(id, emoji)),
    onAutreReaction: onReactionToggle && bound(own.onMoreReactions),
  };
  return { etat, gestes: message.isDeleted ? { onHide: gestes.onHide } : gestes };
}
