import { queryKeys } from '#/core/cache/queryKeys';
import type { Answer } from '#/features/social/friends/friendsApi';
import { ALREADY_DONE, useSocialChange } from '#/features/social/useSocialChange';
import { outdatedByAnswer } from './challengeRefreshes';
import { cancelChallenge, respondToChallenge } from './challengesApi';

const { social } = queryKeys;

export const useRespondToChallenge = () =>
  useSocialChange(
    ({ challengeId, action }: { challengeId: string; action: Answer }) => respondToChallenge(challengeId, action),
    {
      refreshes: ({ challengeId, action }) => outdatedByAnswer(challengeId, action),
      outdated: { words: ALREADY_DONE, refreshes: [social.challenges] },
    },
  );

export const useCancelChallenge = () =>
  useSocialChange(cancelChallenge, {
    refreshes: (id) => [social.challenge(id), social.challenges, social.activityFeed],
  });
