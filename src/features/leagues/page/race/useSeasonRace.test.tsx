import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { answerRequests, type GivenAnswer } from '#/core/api/testAnswers';
import { queryKeys } from '#/core/cache/queryKeys';
import { later, memberOf, newClient } from '#/core/session/testMember';
import { AuthContext, type AuthContextValue } from '#/features/auth/useAuth';
import { useSeasonRace } from './useSeasonRace';

test('a race on show stays while a score that is missing is read', async () => {
  const client = newClient();
  const members = (...ids: string[]) =>
    client.setQueryData(
      queryKeys.groups.members('g'),
      ids.map((userId) => ({ userId, username: userId })),
    );
  const scoreOf: Record<string, GivenAnswer | Promise<GivenAnswer>> = {
    awa: { body: { score: 9 } },
    malo: { status: 403 },
  };
  let asked = '';
  answerRequests(({ url = '' }) => {
    asked = url.split('/').at(-1) ?? '';
    return scoreOf[asked] ?? { status: 403 };
  });
  members('awa', 'malo');
  const Member = memberOf(client);
  const wrapper = ({ children }: { children: ReactNode }) => (
    <Member>
      <AuthContext value={{ user: { id: 'me' } } as AuthContextValue}>{children}</AuthContext>
    </Member>
  );
  const { result } = await renderHook(() => useSeasonRace({ id: 'g', name: 'Lions' }), { wrapper });
  const shown = () => [result.current.race.coureurs.map(({ id }) => id).join(), result.current.enPanne];
  await waitFor(() => expect(shown()).toEqual(['awa', true]));

  const again = later<GivenAnswer>();
  scoreOf.malo = again.answer;
  await act(async () => result.current.relancer());
  expect(shown()).toEqual(['awa', true]);
  await again.arrive({ body: { score: 5 } });
  await waitFor(() => expect(shown()).toEqual(['awa,malo', false]));

  const joined = later<GivenAnswer>();
  scoreOf.lea = joined.answer;
  await act(async () => void members('awa', 'malo', 'lea'));
  await waitFor(() => expect(asked).toBe('lea'));
  expect(shown()).toEqual(['awa,malo', false]);
  await joined.arrive({ body: { score: 7 } });
  await waitFor(() => expect(shown()).toEqual(['awa,lea,malo', false]));
});
