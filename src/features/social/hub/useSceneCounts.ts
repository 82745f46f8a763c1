import { useSession } from '#/core/session/SessionContext';
import { useConversations } from '#/features/chat/conversations/conversationQueries';
import { buildDiscussionList } from '#/features/discussions/discussionList';
import { useGroupInvitations, useMyGroups } from '#/features/leagues/leagueQueries';
import type { Challenge } from '#/features/social/challenges/challenge';
import { useActiveChallenges } from '#/features/social/challenges/challengeQueries';
import { useDefisEnRefus } from '#/features/social/challenges/deferredDecline';

/** What waits for the member in the scenes: unread messages, and challenges to answer. */
export function useSceneCounts() {
  const me = useSession().user?.id;
  const declined = useDefisEnRefus();
  const isReceived = ({ id, status, toUserId }: Challenge) =>
    status === 'PENDING' && toUserId === me && !declined.has(id);
  const { data: leagues } = useMyGroups();
  // Asked for before the discussions are opened, whose rows its banner would push down.
  useGroupInvitations();
  const { data: direct = 0 } = useConversations({
    select: (all) => buildDiscussionList(all, [], me ?? '').unreadTotal,
  });
  const { data: received = 0 } = useActiveChallenges({ select: (all) => all.filter(isReceived).length });
  return { discussions: direct + buildDiscussionList([], leagues, me ?? '').unreadTotal, challenges: received };
}
