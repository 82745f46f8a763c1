import { queryKeys } from '#/core/cache/queryKeys';
import { ALREADY_DONE, useSocialChange } from '#/features/social/useSocialChange';
import {
  type Answer,
  cancelFriendRequest,
  removeFriend,
  respondToFriendRequest,
  sendFriendRequest,
} from './friendsApi';
import { noteRelation } from './relations';

const { notifications, profile, social, users } = queryKeys;

const SENT = [social.friendRequests, users.searchAll, profile.all];
const ANSWERED = [
  social.friendRequests,
  social.friends,
  notifications.all,
  notifications.unreadCount,
  users.searchAll,
  profile.all,
];
const ANSWERED_OR_GONE = ['déjà', 'attente', 'introuvable', 'not found', 'already'];

export const useSendFriendRequest = () =>
  useSocialChange(sendFriendRequest, {
    writes: (client, id) => noteRelation(client, id, 'PENDING_SENT'),
    refreshes: () => SENT,
    outdated: { words: ALREADY_DONE, refreshes: SENT },
  });

interface RequestAnswer {
  friendshipId: string;
  action: Answer;
  /** Who had asked. */
  memberId: string;
}

export const useRespondToFriendRequest = () =>
  useSocialChange(({ friendshipId, action }: RequestAnswer) => respondToFriendRequest(friendshipId, action), {
    writes: (client, { memberId, action }) => noteRelation(client, memberId, action === 'ACCEPT' ? 'FRIENDS' : 'NONE'),
    refreshes: () => ANSWERED,
    outdated: { words: ALREADY_DONE, refreshes: ANSWERED },
  });

export const useCancelFriendRequest = () =>
  useSocialChange(cancelFriendRequest, {
    refreshes: () => SENT,
    outdated: { words: ANSWERED_OR_GONE, refreshes: SENT },
  });

export const useRemoveFriend = () =>
  useSocialChange(removeFriend, {
    writes: (client, id) => noteRelation(client, id, 'NONE'),
    refreshes: () => [social.friends, social.activityFeed, users.searchAll, profile.all],
  });
