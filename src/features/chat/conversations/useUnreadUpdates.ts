import { type QueryClient, useQueryClient } from '@tanstack/react-query';
import { patchQuery } from '#/core/cache/patchQuery';
import { queryKeys } from '#/core/cache/queryKeys';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import type { Conversation } from './conversation';

interface UnreadCounted {
  conversationId: string;
  unreadCount: number;
}

export function unreadCounted(client: QueryClient, { conversationId, unreadCount }: UnreadCounted) {
  patchQuery<Conversation[]>(client, queryKeys.conversations.all, (all) =>
    all.map((one) => (one.id === conversationId ? { ...one, unreadCount } : one)),
  );
}

/** Keeps the unread counts of the chats current. */
export function useUnreadUpdates() {
  const client = useQueryClient();
  useSocketEvent('dm:unread_count', (message: UnreadCounted) => unreadCounted(client, message));
}
