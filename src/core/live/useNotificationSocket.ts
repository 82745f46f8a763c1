import { invalidate } from '#/core/cache/invalidate';
import { queryClient } from '#/core/cache/queryClient';
import { queryKeys } from '#/core/cache/queryKeys';
import { announce } from '#/core/format/spoken';
import { useSocketEvent } from '#/core/socket/useSocketEvent';
import { newNotification, unreadCounted } from './member';

export function useNotificationSocket() {
  useSocketEvent('notification:new', (message?: { type?: string }) => {
    newNotification(queryClient);
    if (message?.type === 'FRIEND_REQUEST') invalidate(queryClient, queryKeys.social.friendRequests);
    if (message?.type === 'FRIEND_ACCEPTED') invalidate(queryClient, queryKeys.social.friends);
    if (/^FRIEND_(REQUEST|ACCEPTED)$/.test(message?.type ?? ''))
      invalidate(queryClient, queryKeys.profile.all, queryKeys.users.searchAll);
    if (/^CHALLENGE/.test(message?.type ?? '')) invalidate(queryClient, queryKeys.social.eachChallenge);
    // It leads to a page that must show the result or the place that it tells of.
    if (/^(PREDICTION|RANKING)_/.test(message?.type ?? '')) invalidate(queryClient, queryKeys.predictions.all);
    announce('Nouvelle notification');
  });
  useSocketEvent('notification:count', (message: { count?: number }) => unreadCounted(queryClient, message));
}
