import { apiClient } from '#/core/api/apiClient';
import { path } from '#/core/api/path';
import { isRow, listOf } from '#/core/api/servedRows';
import type { EventChatMessage } from './eventChatMessage';

/** Without an id or a sender it is no message; the others are still worth reading. */
function readMessage(served: unknown): EventChatMessage | [] {
  if (!isRow(served) || typeof served.id !== 'string' || !isRow(served.user)) return [];
  return { ...served, reactions: listOf(served.reactions).filter(isRow) } as unknown as EventChatMessage;
}

/** The last messages, oldest first. */
export async function getEventChatMessages(eventId: string, limit = 30): Promise<EventChatMessage[]> {
  const { data } = await apiClient.get(path`/events/${eventId}/chat/messages`, { params: { limit } });
  return listOf([data, data?.messages, data?.data].find((list) => Array.isArray(list))).flatMap(readMessage);
}

export const supprimerMessageChatEvenement = async (eventId: string, messageId: string): Promise<unknown> =>
  (await apiClient.delete(path`/events/${eventId}/chat/messages/${messageId}`)).data;
