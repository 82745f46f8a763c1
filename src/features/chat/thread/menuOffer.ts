import { isLocalCopy } from '#/core/messages/message';
import { toast } from '#/core/toast';
import type { EtatDuMenuBulle, GestesDuMenuBulle } from '#/features/chat/menu/actionsDuMenuBulle';
import { estRenvoyable } from '#/features/chat/messages/failedMessages';
import type { Message } from '#/features/chat/messages/message';
import type { Challenge } from '#/features/social/challenges/challenge';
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

/**
 * Without its card a challenge would still stand, and cost the member their stake once it is accepted: as long as it may
 * be, it is withdrawn instead.
 */
function removal(message: Message, challenge: Challenge | null | undefined, chat: ChatViewProps) {
  const { challengeId } = message;
  const { onCancelChallenge, onDeleteMessage, canDelete } = chat;
  const withdraws = Boolean(challengeId) && (!challenge || challenge.status === 'PENDING');
  if (withdraws) return { withdraws, onDelete: onCancelChallenge && (() => onCancelChallenge(challengeId ?? '')) };
  const isOffered = onDeleteMessage && canDelete?.(message) !== false;
  return { withdraws, onDelete: isOffered ? () => onDeleteMessage(message) : undefined };
}

/** The state of a message and what can be done with it. A deleted one can only be hidden. */
export function menuOffer(
  message: Message,
  challenge: Challenge | null | undefined,
  chat: ChatViewProps,
  own: OwnGestures,
) {
  const { id, sonicStickerId } = message;
  const { onReactionToggle, onStickerLongPress } = chat;
  const { withdraws, onDelete } = removal(message, challenge, chat);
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
    onDelete,
    onReport: bound(own.onReport),
    onReact: onReactionToggle && ((emoji) => onReactionToggle(id, emoji)),
    onAutreReaction: onReactionToggle && bound(own.onMoreReactions),
  };
  return { etat, withdraws, gestes: message.isDeleted ? { onHide: gestes.onHide } : gestes };
}
