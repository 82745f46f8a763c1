import { apiClient } from '#/core/api/apiClient';
import { path } from '#/core/api/path';
import type { EventChatMessage } from './eventChatMessage';
import { readMessages } from './readEventChat';

/** The last messages, oldest first. */
export async function getEventChatMessages(eventId: string, limit = 30): Promise<EventChatMessage[]> {
  const { data } = await apiClient.get(path`/events/${eventId}/chat/messages`, { params: { limit } });
  return readMessages([data, data?.messages, data?.data].find((list) => Array.isArray(list)));
}

export const supprimerMessageChatEvenement = async (eventId: string, messageId: string): Promise<unknown> =>
  (await apiClient.delete(path`/events/${eventId}/chat/messages/${messageId}`)).data;
