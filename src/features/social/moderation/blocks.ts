import { useQuery } from '@tanstack/react-query';
import { QUERY_GC_TIMES, QUERY_STALE_TIMES } from '#/core/cache/lifetimes';
import { queryKeys } from '#/core/cache/queryKeys';
import { useSession } from '#/core/session/SessionContext';
import { useSocialChange } from '#/features/social/useSocialChange';
import { blockUser, getBlockedUsers, reportUser, signalerContenu, type UserReport, unblockUser } from './moderationApi';

const { conversations, discover, feed, follow, profile, social, users } = queryKeys;

/** Everything in which a blocked member stops being shown, and is again once unblocked. */
const shownOf = (userId: string) => [
  social.blockedUsers,
  feed.all,
  feed.userPosts(userId),
  social.friends,
  social.friendRequests,
  social.challenges,
  discover.all,
  users.searchAll,
  follow.status(userId),
  follow.counts(userId),
  conversations.all,
  profile.public(userId),
];

export const useBlockedUsers = () =>
  useQuery({
    queryKey: social.blockedUsers,
    queryFn: getBlockedUsers,
    staleTime: QUERY_STALE_TIMES.settings,
    gcTime: QUERY_GC_TIMES.standard,
    enabled: useSession().isAuthenticated,
  });

export const useBlockUser = () => useSocialChange(blockUser, { refreshes: shownOf });

export const useUnblockUser = () => useSocialChange(unblockUser, { refreshes: shownOf });

export const useReportUser = () =>
  useSocialChange(({ userId, payload }: { userId: string; payload: UserReport }) => reportUser(userId, payload), {
    refreshes: ({ userId }, answer) => (answer.alsoBlocked ? shownOf(userId) : []),
  });

export const useSignalerContenu = () => useSocialChange(signalerContenu);
