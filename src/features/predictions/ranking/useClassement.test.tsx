import { act, renderHook, waitFor } from '@testing-library/react-native';
import { memberOf, newClient } from '#/core/session/testMember';
import { answers, asked, askedOf } from '#/features/events/testServer';
import { type Arrivee, useClassement } from './useClassement';

const RANKING = '/predictions/leaderboard/devin';
const rows = (count: number) =>
  Array.from({ length: count }, (_, index) => ({ rank: index + 1, userId: `u${index}`, username: 'awa', score: 9 }));

async function open() {
  asked.length = 0;
  answers.set(RANKING, () => ({ data: rows(30), season: null, pagination: { total: 120, hasMore: true } }));
  const onArriveeLue = jest.fn();
  const hook = await renderHook((arrivee: Partial<Arrivee>) => useClassement({ onArriveeLue, ...arrivee }, true), {
    wrapper: memberOf(newClient()),
    initialProps: {},
  });
  await waitFor(() => expect(hook.result.current).toMatchObject({ periode: 'all_time', charge: true }));
  return { ...hook, onArriveeLue };
}

test('without a season the whole time shows; an arrival is taken once, over the member’s choice', async () => {
  const { result, rerender, onArriveeLue } = await open();
  await act(() => result.current.choisirPeriode('season'));
  expect(result.current.sansSaison).toBe(true);

  await rerender({ periodeDArrivee: 'week' });
  await rerender({});
  await waitFor(() => expect(result.current).toMatchObject({ periode: 'week', charge: true }));
  expect(onArriveeLue).toHaveBeenCalledTimes(1);
});

test('only the unfolded list pages, by whole pages, and a row served twice shows once', async () => {
  const { result } = await open();
  expect(result.current.listees.map(({ rank }) => rank)).toEqual([4, 5, 6, 7, 8, 9, 10, 11]);
  expect(result.current.suite).toBeNull();

  await act(() => result.current.deplier?.());
  answers.set(RANKING, () => ({ data: rows(31) }));
  await act(() => result.current.suite?.onEndReached());
  await waitFor(() => expect(result.current.listees).toHaveLength(28));
  expect(askedOf(RANKING).at(-1)).toMatchObject({ offset: 50 });

  await act(() => result.current.choisirPortee('friends'));
  await waitFor(() => expect(result.current.listees).toHaveLength(8));
});
