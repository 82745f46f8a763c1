import { act, renderHook, waitFor } from '@testing-library/react-native';
import { answerRequests, type GivenAnswer } from '#/core/api/testAnswers';
import { queryKeys } from '#/core/cache/queryKeys';
import { later, memberOf, newClient } from '#/core/session/testMember';
import { toast } from '#/core/toast';
import { i18n } from '#/i18n/i18n';
import { setNetwork } from '#/platform/reachability/fake';
import { aRecuperer } from './missionModel';
import type { Mission, MissionSet } from './missionsApi';
import { creditedBy, useClaim } from './useClaim';

const finished = (id: string, claimed = false): Mission => ({
  id,
  title: id,
  reward: 10,
  targetCount: 1,
  sortOrder: 0,
  progress: { currentCount: 1, completed: true, claimed },
});
const [A, B, C] = [finished('a'), finished('b'), finished('c')];

const toasts: string[] = [];
toast.subscribe(({ message }) => toasts.push(message));
beforeEach(() => {
  toasts.length = 0;
  jest.spyOn(console, 'log').mockImplementation(() => {});
});

/** `served`: what the server answers when the missions are read. */
async function open(answer: () => GivenAnswer | Promise<GivenAnswer>, served: Mission[] = []) {
  const client = newClient();
  client.setQueryData(queryKeys.missions.list, { daily: [A, B], weekly: [C] });
  client.setQueryData(queryKeys.missions.serie, { currentStreak: 1 });
  const sent: string[] = [];
  answerRequests(({ url, data, method }) => {
    if (method === 'get') return { body: { daily: served, weekly: [] } };
    sent.push([url, data].filter(Boolean).join(' '));
    return answer();
  });
  const waiting = () => {
    const set = client.getQueryData<MissionSet>(queryKeys.missions.list);
    return aRecuperer([...(set?.daily ?? []), ...(set?.weekly ?? [])]).map(({ id }) => id);
  };
  const isStreakStale = () => client.getQueryState(queryKeys.missions.serie)?.isInvalidated;
  const { result, unmount } = await renderHook(() => useClaim(1.2), { wrapper: memberOf(client) });
  const claim = (...missions: Mission[]) => act(async () => result.current.recuperer(missions));
  return { claim, unmount, sent, waiting, isStreakStale };
}

test('pressed twice it sends once, takes what it paid off the list, and tells it, also when the page has gone', async () => {
  const first = later<GivenAnswer>();
  const { claim, unmount, sent, waiting, isStreakStale } = await open(() => first.answer);
  await claim(B, A);
  await claim(B, A);
  expect(waiting()).toEqual(['a', 'b', 'c']);
  await unmount();
  await first.arrive({ body: { totalXpAwarded: 25 } });
  await waitFor(() => expect(toasts).toEqual(['30 XP récupérés']));
  expect([waiting(), isStreakStale()]).toEqual([['c'], true]);
  expect(sent).toEqual(['/missions/claim-all {"missionIds":["b","a"]}']);
});

const UNSURE = i18n.t('common.notConfirmed');
const FAILED = "Tes XP n'ont pas été récupérés. Réessaie.";
test.each<[string, GivenAnswer, Mission[], string, string[]]>([
  ['a refusal', { status: 409 }, [], FAILED, ['a', 'b', 'c']],
  ['a lost answer to what was paid', { status: 502 }, [finished('a', true)], '12 XP récupérés', ['b', 'c']],
  ['a lost answer to what was not', { status: 500 }, [A], FAILED, ['a', 'b', 'c']],
  ['an answer that is none', { body: '<html>' }, [], UNSURE, ['a', 'b', 'c']],
])('%s', async (_name, answer, served, message, left) => {
  const { claim, sent, waiting } = await open(() => answer, served);
  await claim(A);
  await waitFor(() => expect(toasts).toEqual([message]));
  expect([sent, waiting()]).toEqual([['/missions/a/claim'], left]);
});

test('offline it says that nothing left', async () => {
  setNetwork({ isConnected: false });
  const { claim, sent } = await open(() => 'cut');
  await claim(A);
  setNetwork({ isConnected: true });
  expect([sent, toasts]).toEqual([[], ["Il faut une connexion. Rien n'est parti."]]);
});

test.each([
  [40, 61],
  [25, 38],
])('of missions worth 25 and 15, %i paid at a multiplier of 1.5 are told as %i', (xp, told) => {
  expect(
    creditedBy(
      xp,
      [
        { ...A, reward: 25 },
        { ...B, reward: 15 },
      ] as Mission[],
      1.5,
    ),
  ).toBe(told);
});
