import type { Notification } from '#/core/notifications/mergeNotifications';
import { useAuth } from '#/features/auth/useAuth';
import { filtrerDefisRecus } from '#/features/events/model/invitations';
import { useBeingAccepted } from '#/features/social/challenges/acceptance/beingAccepted';
import type { Challenge } from '#/features/social/challenges/challenge';
import { useActiveChallenges } from '#/features/social/challenges/challengeQueries';
import { useDefisEnRefus } from '#/features/social/challenges/deferredDecline';
import { useChallengeAnswers } from '#/features/social/challenges/useChallengeAnswers';
import type { FriendRequest } from '#/features/social/friends/friend';
import { useFriendRequests } from '#/features/social/friends/friendQueries';
import type { Answer } from '#/features/social/friends/friendsApi';
import { usePendingRequests } from '#/features/social/friends/usePendingRequests';
import { hasCard, type Waiting } from './listItems';

const NONE: Challenge[] = [];

/** What waits for the member's answer, and the answers. Who answers has read the notification behind the card. */
export function useAnswers(notifications: Notification[], markRead: (read: Notification[]) => void, now: number) {
  const { user } = useAuth();
  const { data: challenges = NONE, refetch: refetchChallenges } = useActiveChallenges();
  const { data: requests, refetch: refetchRequests } = useFriendRequests();
  const { pending: demandes, answer } = usePendingRequests(requests);
  const declined = useDefisEnRefus();
  const { accept, onDeclineChallenge, sheet } = useChallengeAnswers();
  const beingAccepted = useBeingAccepted();

  const defis = filtrerDefisRecus(challenges, user?.id, now).filter(({ id }) => !declined.has(id));
  const markBehind = (card: Partial<Waiting>) =>
    markRead(notifications.filter((one) => hasCard(one, { defis: [], demandes: [], ...card })));

  return {
    challenges,
    waiting: { defis, demandes },
    sheet,
    beingAccepted,
    refetch: () => Promise.all([refetchChallenges(), refetchRequests()]),
    onAccepter: (defi: Challenge) => {
      markBehind({ defis: [defi] });
      accept(defi);
    },
    onRefuser: (defi: Challenge) => {
      markBehind({ defis: [defi] });
      onDeclineChallenge(defi.id);
    },
    onRepondre: (demande: FriendRequest, action: Answer) => {
      markBehind({ demandes: [demande] });
      answer(demande, action === 'ACCEPT');
    },
  };
}
