import { fieldsOf, isRow, listOf, type Row, textOf } from '#/core/api/servedRows';
import { readEvent } from '#/features/events/readEvent';
import { isKlash } from '#/features/wall/api/wallAnswers';
import type { Message } from './message';

const withText = (row: Row) => ({ ...row, content: textOf(row.content) ?? null });

/** Null for what is no message. */
export function readMessage(served: unknown): Message | null {
  if (!isRow(served) || typeof served.id !== 'string') return null;
  const event = served.event ? { event: readEvent(served.event) } : undefined;
  const quote = served.replyTo ? { replyTo: withText(fieldsOf(served.replyTo)) } : undefined;
  const klash = served.wallBet && !isKlash(served.wallBet) ? { wallBet: null } : undefined;
  return { ...withText(served), ...event, ...quote, ...klash } as Message;
}

export const readMessages = (served: unknown) => listOf(served).flatMap((one) => readMessage(one) ?? []);
