import { apiClient } from '#/core/api/apiClient';
import { path } from '#/core/api/path';
import type { MessagePage } from '#/core/messages/message';
import { type Conversation, normalizeConversation } from './conversation';

const MESSAGES_PER_PAGE = 30;

/** The list stands alone or under one of several names. */
function listIn(body: unknown): unknown[] {
  const { data, conversations, items } = (body ?? {}) as Record<string, unknown>;
  return [body, data, conversations, items].find(Array.isArray) ?? [];
}

export async function getConversations(): Promise<Conversation[]> {
  const { data } = await apiClient.get('/conversations');
  return listIn(data).flatMap((row) => normalizeConversation(row) ?? []);
}

/** The newest messages, or those before the cursor. */
export async function getConversationMessages(conversationId: string, cursor?: string): Promise<MessagePage> {
  const params = { limit: MESSAGES_PER_PAGE, cursor };
  return (await apiClient.get(path`/conversations/${conversationId}/messages`, { params })).data;
}
