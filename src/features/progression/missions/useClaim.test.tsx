import { act, renderHook, waitFor } from '@testing-library/react-native';
import { answerRequests, type GivenAnswer } from '#/core/api/testAnswers';
import { queryKeys } from '#/core/cache/queryKeys';
import { later, memberOf, newClient } from '#/core/session/testMember';
import { toast } from '#/core/toast';
import { claimToast } from './claimKind';
import { aRecuperer } from './missionModel';
import { useClaimAllMissions, useClaimMission } from './missionQueries';
import type { Mission, MissionSet } from './missionsApi';
import { useClaim } from './useClaim';

const finished = (id: string): Mission => ({
  id,
  title: id,
  reward: 10,
  targetCount: 1,
  sortOrder: 0,
  progress: { currentCount: 1, completed: true, claimed: false },
});
const [A, B, C] = [finished('a'), finished('b'), finished('c')];

async function open<Hook>(hook: () => Hook, answer: () => GivenAnswer | Promise<GivenAnswer>) {
  const client = newClient();
  client.setQueryData(queryKeys.missions.list, { daily: [A, B], weekly: [C] });
  client.setQueryData(queryKeys.missions.serie, { currentStreak: 1 });
  const sent: string[] = [];
  answerRequests(({ url, data }) => {
    sent.push([url, data].filter(Boolean).join(' '));
    return answer();
  });
  const toasts: string[] = [];
  jest.spyOn(toast, 'emit').mockImplementation(({ message }) => void toasts.push(message));
  const waiting = () => {
    const set = client.getQueryData<MissionSet>(queryKeys.missions.list);
    return aRecuperer([...(set?.daily ?? []), ...(set?.weekly ?? [])]).map(({ id }) => id);
  };
  const isStreakStale = () => client.getQueryState(queryKeys.missions.serie)?.isInvalidated;
  return { ...(await renderHook(hook, { wrapper: memberOf(client) })), sent, toasts, waiting, isStreakStale };
}

const useClaimAt120 = () => useClaim(1.2);
const useBoth = () => ({ one: useClaimMission(), all: useClaimAllMissions() });

beforeEach(() => void jest.spyOn(console, 'log').mockImplementation(() => {}));
afterEach(() => void jest.restoreAllMocks());

test('pressed twice it sends once, takes what it paid off the list, and is ready for the next', async () => {
  const first = later<GivenAnswer>();
  const answers = [first.answer, { body: { xpAwarded: 0 } }];
  const { result, sent, toasts, waiting, isStreakStale } = await open(useClaimAt120, () => answers.shift() ?? 'cut');
  await act(async () => {
    result.current.recuperer([B, A]);
    result.current.recuperer([B, A]);
  });
  await act(async () => result.current.recuperer([C]));
  expect(waiting()).toEqual(['a', 'b', 'c']);
  await first.arrive({ body: { totalXpAwarded: 25 } });
  await waitFor(() => expect(waiting()).toEqual(['c']));
  expect(isStreakStale()).toBe(true);

  await act(async () => result.current.recuperer([C]));
  await waitFor(() => expect(waiting()).toEqual([]));
  expect(sent).toEqual(['/missions/claim-all {"missionIds":["b","a"]}', '/missions/c/claim']);
  expect(toasts).toEqual(['30 XP récupérés']);
});

test.each([
  [{ status: 409 }, "Tes XP n'ont pas été récupérés. Réessaie."],
  [{ body: '<html>' }, 'Pas de confirmation. Vérifie tes missions.'],
])('answered %j it credits nothing, reads the missions again and can be pressed again', async (answer, message) => {
  const { result, sent, toasts, waiting, isStreakStale } = await open(useClaimAt120, () => answer);
  await act(async () => result.current.recuperer([A]));
  await waitFor(() => expect(toasts).toEqual([message]));
  expect([waiting(), isStreakStale()]).toEqual([['a', 'b', 'c'], true]);
  await act(async () => result.current.recuperer([A]));
  await waitFor(() => expect(toasts).toHaveLength(2));
  expect(sent).toHaveLength(2);
});

test.each([
  [40, 61],
  [25, 38],
])('of missions worth 25 and 15, %i paid at a multiplier of 1.5 are told as %i', (xp, told) => {
  const claim = { missionIds: ['a', 'b'], rewards: [25, 15], multiplicateur: 1.5 };
  expect(claimToast({ type: 'done', answer: { xp } }, claim)?.message).toBe(`${told} XP récupérés`);
});

test('an answer that comes after the page was left is told once', async () => {
  const late = later<GivenAnswer>();
  const { result, unmount, toasts, waiting } = await open(useClaimAt120, () => late.answer);
  await act(async () => result.current.recuperer([A]));
  await unmount();
  await late.arrive({ body: { xpAwarded: 10 } });
  await waitFor(() => expect(toasts).toEqual(['12 XP récupérés']));
  expect(waiting()).toEqual(['b', 'c']);
});

test('the plain mutations leave the cache alone when they fail, and outdate it when they succeed', async () => {
  const answers = [{ status: 409 }, { body: { totalXpAwarded: 20 } }];
  const { result, isStreakStale } = await open(useBoth, () => answers.shift() ?? 'cut');
  await act(() => expect(result.current.one.mutateAsync('a')).rejects.toThrow());
  expect(isStreakStale()).toBe(false);
  await act(() => result.current.all.mutateAsync(undefined));
  await waitFor(() => expect(result.current.all.isSuccess).toBe(true));
  expect(isStreakStale()).toBe(true);
});
