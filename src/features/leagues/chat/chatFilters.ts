import type { SystemMessageContent } from '#/features/chat/bubbles/systemContent';
import type { Message } from '#/features/chat/messages/message';
import { betOf, isLocalLine } from './betLines';

// Both answer the very list that they were given when they change nothing, so that no row is built again.

const NAMES_WINNERS = /^🏆 Résultats "(.*)" : .+ gagne(?:nt)?$/;

/** Earlier versions of the app named the winners in every league, and their lines may still be saved. */
export function sansGagnantsNommes(messages: readonly Message[]) {
  const cleaned = messages.map((message) => {
    const named = message.type === 'SYSTEM' && isLocalLine(message) && NAMES_WINNERS.exec(message.content ?? '');
    return named ? { ...message, content: `🏆 "${named[1]}" résolu !` } : message;
  });
  return cleaned.every((message, place) => message === messages[place]) ? messages : cleaned;
}

const SAME_BET_WITHIN_MS = 120_000;

interface ToldBet extends SystemMessageContent {
  at: string;
}

const FIELDS = ['userId', 'eventId', 'issue', 'amount'] as const;

const isNear = (one: ToldBet, other: ToldBet) =>
  Math.abs(Date.parse(one.at) - Date.parse(other.at)) <= SAME_BET_WITHIN_MS;

const isOfCard = (bet: ToldBet, card: ToldBet) =>
  Boolean(bet.userId) &&
  typeof bet.amount === 'number' &&
  FIELDS.every((field) => bet[field] === card[field]) &&
  isNear(bet, card);

/** A league that hides who bet or how much may leave it out of either. */
const isPushed = (pushed: ToldBet, served: ToldBet) =>
  pushed.eventId === served.eventId &&
  FIELDS.every((field) => pushed[field] == null || served[field] == null || pushed[field] === served[field]) &&
  isNear(pushed, served);

function toldBy(line: Message): ToldBet | undefined {
  const bet = betOf(line);
  return bet?.eventId ? { ...bet, at: line.createdAt } : undefined;
}

/** One line for one bet: the card of a challenge tells of it already, and the server's own line of what was pushed. */
export function sansDoublonDeDefi(messages: readonly Message[]) {
  const cards = messages.flatMap(
    ({ type, senderId, eventId, challengeIssue, challengeAmount, createdAt }): ToldBet[] =>
      type === 'CHALLENGE' && challengeIssue && eventId
        ? [{ userId: senderId, eventId, issue: challengeIssue, amount: challengeAmount, at: createdAt }]
        : [],
  );
  const served = messages.flatMap((message) => (isLocalLine(message) ? [] : (toldBy(message) ?? [])));
  if (cards.length + served.length === 0) return messages;
  const kept = messages.filter((message) => {
    const bet = toldBy(message);
    if (!bet) return true;
    if (cards.some((card) => isOfCard(bet, card))) return false;
    return !isLocalLine(message) || !served.some((line) => isPushed(bet, line));
  });
  return kept.length === messages.length ? messages : kept;
}
