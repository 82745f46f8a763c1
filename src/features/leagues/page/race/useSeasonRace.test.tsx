import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { answerRequests, type GivenAnswer } from '#/core/api/testAnswers';
import { queryKeys } from '#/core/cache/queryKeys';
import { later, memberOf, newClient } from '#/core/session/testMember';
import { AuthContext, type AuthContextValue } from '#/features/auth/useAuth';
import type { Group } from '#/features/leagues/group';
import { useSeasonRace } from './useSeasonRace';

async function openRace(rules: Partial<Group>, scoreOf: Record<string, GivenAnswer | Promise<GivenAnswer>>) {
  const client = newClient();
  const asked: string[] = [];
  answerRequests(({ url = '' }) => {
    const id = url.split('/').at(-1) ?? '';
    asked.push(id);
    return scoreOf[id] ?? { status: 403 };
  });
  const setMembers = () =>
    client.setQueryData(
      queryKeys.groups.members('g'),
      Object.keys(scoreOf).map((userId) => ({ userId, username: userId })),
    );
  setMembers();
  const Member = memberOf(client);
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Member>
      <AuthContext value={{ user: { id: 'me' } } as AuthContextValue}>{children}</AuthContext>
    </Member>
  );
  const { result } = await renderHook(() => useSeasonRace({ id: 'g', name: 'Lions', ...rules }), { wrapper });
  return {
    shown: () => [result.current.race.coureurs.map(({ id }) => id).join(), result.current.enPanne],
    readAgain: () => act(async () => result.current.relancer()),
    join: async (id: string, score: GivenAnswer | Promise<GivenAnswer>) => {
      scoreOf[id] = score;
      await act(async () => void setMembers());
      await waitFor(() => expect(asked).toContain(id));
    },
  };
}

test('a race on show stays while a score that is missing is read', async () => {
  const scoreOf: Record<string, GivenAnswer | Promise<GivenAnswer>> = {
    awa: { body: { score: 9 } },
    malo: { status: 403 },
  };
  const { shown, readAgain, join } = await openRace({}, scoreOf);
  await waitFor(() => expect(shown()).toEqual(['awa', true]));

  const again = later<GivenAnswer>();
  scoreOf.malo = again.answer;
  await readAgain();
  expect(shown()).toEqual(['awa', true]);
  await again.arrive({ body: { score: 5 } });
  await waitFor(() => expect(shown()).toEqual(['awa,malo', false]));

  const joined = later<GivenAnswer>();
  await join('lea', joined.answer);
  expect(shown()).toEqual(['awa,malo', false]);
  await joined.arrive({ body: { score: 7 } });
  await waitFor(() => expect(shown()).toEqual(['awa,lea,malo', false]));
});

test('the first three stay while scores are read, and go when one of them can’t be known', async () => {
  const scoreOf: Record<string, GivenAnswer> = { awa: { body: { score: 9 } }, malo: { body: { score: 5 } } };
  const { shown, readAgain, join } = await openRace({ leaderboardVisibility: 'TOP_3' }, scoreOf);
  await waitFor(() => expect(shown()).toEqual(['awa,malo', false]));

  scoreOf.malo = { status: 403 };
  await readAgain();
  await waitFor(() => expect(shown()).toEqual(['awa,malo', true]));

  const joined = later<GivenAnswer>();
  await join('lea', joined.answer);
  expect(shown()).toEqual(['awa,malo', true]);
  await joined.arrive({ status: 403 });
  await waitFor(() => expect(shown()).toEqual(['', true]));
});
