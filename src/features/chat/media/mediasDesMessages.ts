import { newestFirst } from '#/core/format/relativeDates';
import type { Message } from '#/features/chat/messages/message';

export interface MediaDeMessage {
  id: string;
  imageUrl: string;
  createdAt: string;
  auteur: string;
}

/** The pictures among messages, newest first. */
export function mediasDesMessages(
  messages: readonly Message[],
  memberId: string | null | undefined,
  ownLabel: string,
  fallbackName = '',
) {
  const authorOf = ({ senderId, sender, senderUsername }: Message) =>
    memberId && senderId === memberId ? ownLabel : sender?.username || senderUsername || fallbackName;
  return messages
    .flatMap((message): MediaDeMessage[] => {
      const { id, type, imageUrl, createdAt } = message;
      return type === 'IMAGE' && imageUrl ? [{ id, imageUrl, createdAt, auteur: authorOf(message) }] : [];
    })
    .sort(newestFirst);
}
