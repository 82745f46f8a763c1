import { isRow, listOf, textOf } from '#/core/api/servedRows';
import { readEvent } from '#/features/events/readEvent';
import type { Message } from './message';

/** Null for what is no message. */
export function readMessage(served: unknown): Message | null {
  if (!isRow(served) || typeof served.id !== 'string') return null;
  const event = served.event ? { event: readEvent(served.event) } : undefined;
  return { ...served, content: textOf(served.content) ?? null, ...event } as Message;
}

export const readMessages = (served: unknown) => listOf(served).flatMap((one) => readMessage(one) ?? []);
