import { queryClient } from '#/core/cache/queryClient';
import { announce } from '#/core/format/spoken';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import { unreadCounted } from './member';
import { newNotification } from './newNotification';

export function useNotificationSocket() {
  useSocketEvent('notification:new', (message?: { type?: string } | null) => {
    newNotification(queryClient, message);
    announce('Nouvelle notification');
  });
  useSocketEvent('notification:count', (message: { count?: number }) => unreadCounted(queryClient, message));
}
