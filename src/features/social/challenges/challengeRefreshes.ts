import type { QueryClient, QueryKey } from '@tanstack/react-query';
import { queryKeys } from '#/core/cache/queryKeys';
import type { Answer } from '#/features/social/friends/friendsApi';
import type { Challenge } from './challenge';

const { bets, missions, notifications, social, user } = queryKeys;

/** What an answer to a challenge makes out of date. An acceptance takes the stake. */
export function outdatedByAnswer(challengeId: string, action: Answer): QueryKey[] {
  const answered = [social.challenge(challengeId), social.challenges, social.activityFeed, notifications.all];
  return action === 'ACCEPT' ? [...answered, bets.all, ['wallet'], user.balance, missions.list] : answered;
}

/** So that neither a card nor the list offers its buttons again while the record is being read anew. */
export function showChallengeAs(client: QueryClient, challengeId: string, status: Challenge['status']) {
  client.setQueryData<Challenge>(social.challenge(challengeId), (known) => known && { ...known, status });
  client.setQueryData<Challenge[]>(social.challenges, (all) =>
    all?.map((one) => (one.id === challengeId ? { ...one, status } : one)),
  );
}
