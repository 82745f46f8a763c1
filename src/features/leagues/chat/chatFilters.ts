import { readSystemLine } from '#/features/chat/bubbles/systemContent';
import type { Message } from '#/features/chat/messages/message';
import { isLocalLine } from './betLines';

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

function repeatsCard({ type, content, createdAt }: Message, cards: Message[]) {
  if (type !== 'SYSTEM' || !content?.startsWith('{')) return false;
  const { systemType, userId, amount, eventId, issue } = readSystemLine(content);
  if (systemType !== 'GROUP_BET_PLACED' || !userId || amount === undefined) return false;
  return cards.some(
    (card) =>
      card.senderId === userId &&
      card.eventId === eventId &&
      card.challengeIssue === issue &&
      card.challengeAmount === amount &&
      Math.abs(Date.parse(card.createdAt) - Date.parse(createdAt)) <= SAME_BET_WITHIN_MS,
  );
}

/** The card of a challenge tells of its bet already. */
export function sansDoublonDeDefi(messages: readonly Message[]) {
  const cards = messages.filter(
    ({ type, challengeIssue, eventId }) => type === 'CHALLENGE' && challengeIssue && eventId,
  );
  if (cards.length === 0) return messages;
  const kept = messages.filter((message) => !repeatsCard(message, cards));
  return kept.length === messages.length ? messages : kept;
}
