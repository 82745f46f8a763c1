import { fieldsOf, listOf } from '#/core/api/servedRows';
import { eachOnce } from '#/core/eachOnce';
import { sortMessagesByCreatedAt } from '#/core/messages/message';
import type { Message } from '#/features/chat/messages/message';
import { readMessage, readMessages } from '#/features/chat/messages/readMessage';

export const REACTION_TYPES = { emoji: 'EMOJI', gif: 'GIF', sticker: 'SONIC_STICKER' } as const;

const WEB_ADDRESS = /^https?:\/\//i;

/** A reaction to a match is drawn as the message that it resembles. */
function readReaction(served: unknown): Message | null {
  const message = readMessage(served);
  if (!message) return null;
  const { type } = fieldsOf(served);
  if (type === REACTION_TYPES.sticker) return { ...message, type: 'SONIC_STICKER', content: '' };
  if (type === REACTION_TYPES.gif && WEB_ADDRESS.test(message.content ?? '')) {
    return { ...message, type: 'IMAGE', content: '', imageUrl: message.content };
  }
  return { ...message, type: 'TEXT' };
}

interface Reader {
  memberId: string | undefined;
  /** In place of the name of an opponent who is hidden. */
  hiddenAs?: string | undefined;
}

/** Says nothing of its sender, whom the server may name all the same. */
const unsigned = ({ sender: _, ...message }: Message, senderUsername: string): Message => ({
  ...message,
  senderId: '',
  senderUsername,
});

/** The messages and the reactions of a match as one thread, each once. */
export function matchThread(messages: unknown, reactions: unknown, { memberId, hiddenAs }: Reader): Message[] {
  const all = [...readMessages(messages), ...listOf(reactions).flatMap((one) => readReaction(one) ?? [])];
  const shown = all.map((one) => (hiddenAs && one.senderId !== memberId ? unsigned(one, hiddenAs) : one));
  return sortMessagesByCreatedAt(eachOnce(shown));
}
