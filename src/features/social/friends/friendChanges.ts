import { queryKeys } from '#/core/cache/queryKeys';
import { ALREADY_DONE, useSocialChange } from '#/features/social/useSocialChange';
import {
  type Answer,
  cancelFriendRequest,
  removeFriend,
  respondToFriendRequest,
  sendFriendRequest,
} from './friendsApi';

const { notifications, social, users } = queryKeys;

const SENT = [social.friendRequests, users.searchAll];
const ANSWERED = [social.friendRequests, social.friends, notifications.all, notifications.unreadCount, users.searchAll];
const ANSWERED_OR_GONE = ['déjà', 'attente', 'introuvable', 'not found', 'already'];

export const useSendFriendRequest = () =>
  useSocialChange(sendFriendRequest, {
    refreshes: () => SENT,
    outdated: { words: ALREADY_DONE, refreshes: SENT },
  });

export const useRespondToFriendRequest = () =>
  useSocialChange(
    ({ friendshipId, action }: { friendshipId: string; action: Answer }) =>
      respondToFriendRequest(friendshipId, action),
    { refreshes: () => ANSWERED, outdated: { words: ALREADY_DONE, refreshes: ANSWERED } },
  );

export const useCancelFriendRequest = () =>
  useSocialChange(cancelFriendRequest, {
    refreshes: () => SENT,
    outdated: { words: ANSWERED_OR_GONE, refreshes: SENT },
  });

export const useRemoveFriend = () =>
  useSocialChange(removeFriend, { refreshes: () => [social.friends, social.activityFeed, users.searchAll] });
