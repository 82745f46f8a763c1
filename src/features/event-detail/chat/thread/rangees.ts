import { instantDe, MINUTE, memeJour } from '#/core/format/dates';
import type { EventChatMessage } from '#/features/event-detail/chat/data/eventChatMessage';

export interface RangeeDeFil {
  message: EventChatMessage;
  /** The day that begins here. */
  jour?: string | undefined;
  /** The first and the last of several messages in a row by one member. */
  debutDeRafale: boolean;
  finDeRafale: boolean;
  /** Who said the words that it answers. */
  pseudoCite?: string | undefined;
}

const RAFALE = 5 * MINUTE;
const instant = ({ createdAt }: EventChatMessage) => instantDe(createdAt) ?? 0;

function seSuivent(one: EventChatMessage | undefined, next: EventChatMessage | undefined): boolean {
  if (!one || !next || one.type === 'SYSTEM' || next.type === 'SYSTEM' || one.user.id !== next.user.id) return false;
  return memeJour(instant(one), instant(next)) && Math.abs(instant(next) - instant(one)) < RAFALE;
}

/** Bets may pour in: of several lines about them in a row, the last one is enough. */
const sansAverse = (messages: readonly EventChatMessage[]) =>
  messages.filter((message, place) => !message._tickerData || !messages[place + 1]?._tickerData);

/** The thread as it is listed, with its days and its runs. */
export function rangeesDuFil(
  messages: readonly EventChatMessage[],
  nommerLeJour: (iso: string) => string,
): RangeeDeFil[] {
  const montres = sansAverse(messages);
  const pseudos = new Map(messages.map(({ id, user }) => [id, user.username]));
  return montres.map((message, place) => {
    const avant = montres[place - 1];
    const nouveauJour = !avant || !memeJour(instant(avant), instant(message));
    return {
      message,
      jour: nouveauJour ? nommerLeJour(message.createdAt) : undefined,
      debutDeRafale: !seSuivent(avant, message),
      finDeRafale: !seSuivent(message, montres[place + 1]),
      pseudoCite: message.replyTo ? pseudos.get(message.replyTo.id) : undefined,
    };
  });
}
