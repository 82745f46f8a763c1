import { fieldsOf } from '#/core/api/servedRows';
import { queryClient } from '#/core/cache/queryClient';
import { announce } from '#/core/format/spoken';
import { isViewingConversation } from '#/core/notifications/activeChat';
import type { PushedEvents } from '#/core/socket/events';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import { somebodyLooks } from '#/core/somebodyLooks';
import { unreadCounted } from './member';
import { newNotification } from './newNotification';

export function useNotificationSocket() {
  useSocketEvent('notification:new', (message?: PushedEvents['notification:new'] | null) => {
    newNotification(queryClient, message);
    const { conversationId } = fieldsOf(message?.data);
    // A chat that is being read says what has come into it, which this would cut off.
    if (!(somebodyLooks() && isViewingConversation(conversationId))) announce('Nouvelle notification');
  });
  useSocketEvent('notification:count', (message: { count?: number }) => unreadCounted(queryClient, message));
}
