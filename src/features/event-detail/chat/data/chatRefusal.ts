/** What the server pushes when it turns a message down. */
export interface RefusDuChat {
  code?: unknown;
  max?: unknown;
  message?: unknown;
}

const FERME = /\bchat (has expired|is closed)\b/i;

/** The chat is over, for everybody. */
export const estRefusDeFenetre = ({ code, message }: RefusDuChat) =>
  code === 'chat_closed' || code === 'chat_expired' || FERME.test(typeof message === 'string' ? message : '');
