import type { Challenge } from '#/features/social/challenges/challenge';
import { bilanEntreVous } from './bilanEntreVous';

const defi = (day: number, result: Challenge['result'], toUserId = 'lea') =>
  ({ fromUserId: 'me', toUserId, status: 'ACCEPTED', result, resolvedAt: `2026-07-0${day}T10:00:00Z` }) as Challenge;

test('the dots are the last five results in the order of time, the score counts them all', () => {
  const won = [6, 3, 5, 4].map((day) => defi(day, 'WON'));
  const defis = [defi(7, 'LOST'), ...won, defi(1, 'LOST'), defi(8, 'REFUNDED'), defi(9, 'WON', 'awa')];
  expect(bilanEntreVous(defis, 'me', 'lea', 0)).toMatchObject({
    gagnes: 4,
    perdus: 2,
    suite: [true, true, true, true, false],
  });
});

test('without a settled challenge there is nothing to show', () => {
  expect(bilanEntreVous([defi(1, 'REFUNDED'), defi(2, null)], 'me', 'lea', 0)).toBeNull();
});
