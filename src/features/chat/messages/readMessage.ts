import { isRow, listOf, type Row, textOf, withTexts } from '#/core/api/servedRows';
import { readAskedEvent } from '#/features/events/readEvent';
import { normalizeChallenge } from '#/features/social/challenges/challenge';
import { isKlash } from '#/features/wall/api/wallAnswers';
import type { Message } from './message';

const TEXTS = {
  message: [
    ...['type', 'createdAt', 'senderUsername', 'imageUrl', 'audioUrl', 'transcription', 'replyToId'],
    ...['sonicStickerId', 'eventId', 'wallBetId', 'challengeId', 'statusId', 'deliveredAt', 'readAt'],
  ],
  sender: ['id', 'username', 'avatarUrl', 'avatarBlurhash'],
  replyTo: ['id', 'type', 'senderUsername', 'sonicStickerThumbUrl'],
  sonicSticker: ['visualUrl', 'thumbnailUrl', 'audioUrl', 'name'],
  statusSnapshot: ['type', 'thumbUrl', 'caption', 'title', 'wallBetId'],
};

const withContent = (row: Row) => ({ ...row, content: textOf(row.content) ?? null });

/** How each part of a message is read. One that can't be is null, and its bubble does without. */
const PARTS: Record<string, (part: Row) => unknown> = {
  sender: (part) => withTexts(part, TEXTS.sender),
  replyTo: (part) => withContent(withTexts(part, TEXTS.replyTo)),
  sonicSticker: (part) => withTexts(part, TEXTS.sonicSticker),
  statusSnapshot: (part) => withTexts(part, TEXTS.statusSnapshot),
  reactions: (part) => Object.fromEntries(Object.entries(part).filter(([, members]) => Array.isArray(members))),
  // As much of it as came: its card looks up the rest.
  event: readAskedEvent,
  challenge: normalizeChallenge,
  wallBet: (part) => (isKlash(part) ? part : null),
};

/** Null for what is no message. */
export function readMessage(served: unknown): Message | null {
  if (!isRow(served) || typeof served.id !== 'string') return null;
  const message = withContent(withTexts(served, TEXTS.message)) as Row;
  for (const [name, read] of Object.entries(PARTS)) {
    const part = message[name];
    if (part != null) message[name] = isRow(part) ? read(part) : null;
  }
  return message as unknown as Message;
}

export const readMessages = (served: unknown) => listOf(served).flatMap((one) => readMessage(one) ?? []);
