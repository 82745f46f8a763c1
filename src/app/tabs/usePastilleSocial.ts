import { useSession } from '#/core/session/SessionContext';
import type { Conversation } from '#/features/chat/conversations/conversation';
import { useConversations } from '#/features/chat/conversations/conversationQueries';
import { useUnreadUpdates } from '#/features/chat/conversations/useUnreadUpdates';
import type { Challenge } from '#/features/social/challenges/challenge';
import { useActiveChallenges } from '#/features/social/challenges/challengeQueries';
import { useChallengeUpdates } from '#/features/social/challenges/useChallengeUpdates';

const unreadIn = (conversations: Conversation[]) =>
  conversations
    .map(({ unreadCount }) => unreadCount)
    .filter((count) => count > 0)
    .reduce((sum, count) => sum + count, 0);

/** What waits for the member on the Social tab: unread messages, and challenges to answer. */
export function usePastilleSocial() {
  const me = useSession().user?.id;
  const isReceived = ({ status, toUserId }: Challenge) => status === 'PENDING' && toUserId === me;
  const { data: unread = 0 } = useConversations({ select: unreadIn });
  const { data: received = 0 } = useActiveChallenges({ select: (all) => all.filter(isReceived).length });
  useUnreadUpdates();
  useChallengeUpdates();
  return unread + received;
}
