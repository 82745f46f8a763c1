import { longueurMaxMessage, type MessageChannel } from '#/core/messages/lengthLimits';

/** What the server pushes when it turns a message down. */
export interface RefusDuChat {
  code?: unknown;
  max?: unknown;
  message?: unknown;
}

/** The longest message that would have passed; null when the length wasn't the trouble. */
export function limiteDuRefus({ code, max }: RefusDuChat, channel: MessageChannel): number | null {
  if (code !== 'message_too_long') return null;
  return Number.isInteger(max) && (max as number) > 0 ? (max as number) : longueurMaxMessage(channel);
}

const FERME = /\bchat (has expired|is closed)\b/i;

/** The chat is over, for everybody. */
export const estRefusDeFenetre = ({ code, message }: RefusDuChat) =>
  code === 'chat_closed' || code === 'chat_expired' || FERME.test(typeof message === 'string' ? message : '');
