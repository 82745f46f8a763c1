import { renderHook, waitFor } from '@testing-library/react-native';
import { answerRequests } from '#/core/api/testAnswers';
import { memberOf, newClient } from '#/core/session/testMember';
import { useLeaderboard, useMyStats, useUserStats } from './leaderboardQueries';

const useAll = () => [useLeaderboard(), useMyStats({ enabled: false }), useUserStats(''), useUserStats('awa')];

test.each([
  [true, ['/leaderboard weekly,totalWins,50', '/leaderboard/user/awa/stats ']],
  [false, []],
])('signed in: %p, only what is wanted and has its member is asked for', async (isSignedIn, expected) => {
  const asked: string[] = [];
  answerRequests(({ url, params }) => {
    asked.push(`${url} ${Object.values(params ?? {})}`);
    return {};
  });
  const { result } = await renderHook(useAll, { wrapper: memberOf(newClient(), isSignedIn) });
  await waitFor(() => expect(result.current.some(({ isFetching }) => isFetching)).toBe(false));
  expect(asked).toEqual(expected);
});
