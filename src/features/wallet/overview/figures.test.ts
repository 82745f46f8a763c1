import type { Transaction } from '#/features/wallet/records';
import { chartGeometry, nearestPoint, niceStep, periodsFor, usablePoints } from './chartGeometry';
import { changeOverMonth, dailyBalances } from './dailyBalances';
import { ventilationDansLZarnel } from './ventilation';

test('two points span the plot, and a touch halfway goes to the earlier', () => {
  const geometry = chartGeometry([100, 200], 342);
  expect(geometry).toMatchObject({
    line: 'M 38 58 L 338 6',
    area: 'M 38 58 L 338 6 L 338 64 L 38 64 Z',
    rising: true,
    length: expect.closeTo(304.47),
  });
  expect(geometry && [188, 189].map((x) => nearestPoint(geometry, x))).toEqual([0, 1]);
  expect(chartGeometry([100, 200], 42)).toBeNull();
});

test.each([
  { values: [500, 500], levels: [450, 500, 550] },
  { values: [0, 0], levels: [-1, 0, 1] },
  { values: [1567, 1234], levels: [1400] },
  { values: [99.7, 100.9], levels: [100, 100.5] },
  { values: [0.1, 0.6], levels: [0.2, 0.4, 0.6] },
])('the scale of $values is $levels', ({ values, levels }) => {
  expect(chartGeometry(values, 342)?.grid.map(({ value }) => value)).toEqual(levels);
});

test('steps are round', () => {
  expect([3, 6, 7, 16, 100, 0.5].map(niceStep)).toEqual([1, 2, 5, 10, 50, 0.2]);
});

test.each([
  [7, '30d', 1, '7d'],
  [8, '30d', 2, '30d'],
  [20, '90d', 2, '30d'],
  [400, '30d', 5, '30d'],
] as const)('%i points with %s chosen offer %i periods and show %s', (count, chosen, offers, shown) => {
  const { offered, inForce } = periodsFor(count, chosen);
  expect([offered.length, inForce]).toEqual([offers, shown]);
});

test('broken points are left out, the others put in order', () => {
  const history = [
    { date: '2026-03-02', balance: 200 },
    { date: 'never', balance: 1 },
    { date: '2026-03-03', balance: Number.NaN },
    { date: '2026-03-01', balance: 100 },
  ];
  expect(usablePoints(history).map(({ zuv }) => zuv)).toEqual([1, 2]);
});

test('a day ends on its last movement, a quiet day on the one before; a month of them gives the change', () => {
  const on = (day: number, hour: number, balanceAfter: number) =>
    ({ createdAt: new Date(2026, 2, day, hour).toISOString(), balanceAfter }) as Transaction;
  const movements = [on(4, 9, 900), on(2, 20, 500), on(2, 8, 700), on(1, 8, 1000)];
  const until = (day: number) => dailyBalances(movements, 900, new Date(2026, 2, day).getTime());
  expect(until(4).map(({ balance }) => balance)).toEqual([1000, 500, 500, 900]);
  expect([30, 31].map(until).map(changeOverMonth)).toEqual([null, -10]);
});

const wall = { openKlashEscrowAmount: 3000, openProposalEscrowAmount: 2000 };

test.each([
  [{ ...wall, inZarnelAmount: 10_000 }, [10_000, 5000, 3000, 2000]],
  [{ ...wall, inZarnelAmount: 4000 }, [4000, 4000, 0, 0]],
  [{ ...wall, pendingBetsHeldAmount: 1500, pendingBetsAmount: 9999 }, [6500, 1500, 3000, 2000]],
  [{ pendingBetsHeldAmount: -5, pendingBetsAmount: 700 }, [700, 700, 0, 0]],
  [null, [42, 42, 0, 0]],
])('the money in play of %j', (overview, [total, paris, klashs, contrePropositions]) => {
  expect(ventilationDansLZarnel(overview, 42)).toEqual({ total, paris, klashs, contrePropositions });
});
