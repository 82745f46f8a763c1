import { renderHook, waitFor } from '@testing-library/react-native';
import { MINUTE } from '#/core/format/dates';
import { memberOf, newClient } from '#/core/session/testMember';
import { useMarche } from '#/features/events/queries/useMarche';
import { answers, event } from '#/features/events/testServer';
import { useEvolution } from './useEvolution';

const now = Date.now();
const staked = (a: number, b: number) => [
  { outcomeId: 'a', code: 'A', totalAmount: a, betCount: 1, totalBets: 1 },
  { outcomeId: 'b', code: 'B', totalAmount: b, betCount: 1, totalBets: 1 },
];
const taken = (minutesAgo: number, a: number, b: number) => ({
  capturedAt: new Date(now - minutesAgo * MINUTE).toISOString(),
  byOutcome: staked(a, b),
});

test.each([
  ['of a young event: all of it', [taken(9, 50, 50), taken(3, 80, 20)], [50, 80, 75]],
  [
    'of an older one: up to the present, which stands for the last minutes',
    [taken(600, 50, 50), taken(3, 80, 20)],
    [50, 75],
  ],
])('the curve %s', async (_name, snapshots, shares) => {
  answers.set('/events/e1/snapshots', () => ({ snapshots }));
  const served = event('e1', {
    createdAt: new Date(now - 10 * MINUTE).toISOString(),
    stats: { byOutcome: staked(75, 25) },
  });
  const { result } = await renderHook(() => useEvolution(served, useMarche(served), true, now), {
    wrapper: memberOf(newClient()),
  });
  await waitFor(() => expect(result.current.points.map(({ parts }) => parts.A)).toEqual(shares));
});
