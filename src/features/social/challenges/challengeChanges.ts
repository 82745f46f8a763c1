import { queryKeys } from '#/core/cache/queryKeys';
import type { Answer } from '#/features/social/friends/friendsApi';
import { ALREADY_DONE, useSocialChange } from '#/features/social/useSocialChange';
import { cancelChallenge, respondToChallenge, sendChallenge, sendMultiChallenge } from './challengesApi';

const { bets, missions, notifications, social, user } = queryKeys;

const ANSWERED = [social.challenges, social.activityFeed, notifications.all];
/** An acceptance takes the stake. */
const ACCEPTED = [...ANSWERED, bets.all, ['wallet'], user.balance, missions.list];

export const useSendChallenge = () => useSocialChange(sendChallenge, { refreshes: () => [social.challenges] });

export const useSendMultiChallenge = () =>
  useSocialChange(sendMultiChallenge, { refreshes: () => [social.challenges] });

export const useRespondToChallenge = () =>
  useSocialChange(
    ({ challengeId, action }: { challengeId: string; action: Answer }) => respondToChallenge(challengeId, action),
    {
      refreshes: ({ action }) => (action === 'ACCEPT' ? ACCEPTED : ANSWERED),
      outdated: { words: ALREADY_DONE, refreshes: [social.challenges] },
    },
  );

export const useCancelChallenge = () =>
  useSocialChange(cancelChallenge, { refreshes: () => [social.challenges, social.activityFeed] });
