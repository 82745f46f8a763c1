import { fieldsOf } from '#/core/api/servedRows';
import { queryClient } from '#/core/cache/queryClient';
import { announce } from '#/core/format/spoken';
import { isViewingConversation } from '#/core/notifications/activeChat';
import type { PushedEvents } from '#/core/socket/events';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import { unreadCounted } from './member';
import { newNotification } from './newNotification';

export function useNotificationSocket() {
  useSocketEvent('notification:new', (message?: PushedEvents['notification:new'] | null) => {
    newNotification(queryClient, message);
    // The chat on the screen says what has come into it, which this would cut off.
    if (!isViewingConversation(fieldsOf(message?.data).conversationId)) announce('Nouvelle notification');
  });
  useSocketEvent('notification:count', (message: { count?: number }) => unreadCounted(queryClient, message));
}
