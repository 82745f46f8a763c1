import {
  caler,
  cranVoisin,
  graduation,
  grandsCrans,
  indexProche,
  montantSousLeCurseur,
  positionDuMontant,
} from './graduation';

test('steps grow with the amounts, and both bounds are ticks', () => {
  expect(graduation(150, 1050)).toEqual([150, 200, 300, 400, 500, 600, 700, 800, 900, 1000, 1050]);
  const wide = graduation(1000, 20_000);
  expect(wide.slice(0, 2)).toEqual([1000, 1100]);
  expect(wide.slice(90, 92)).toEqual([10_000, 10_500]);
  expect(wide.at(-1)).toBe(20_000);
  expect(graduation(100, 1_000_000)).toHaveLength(360);
  expect(graduation(5, 5)).toEqual([5]);
  expect(graduation(10, 5)).toEqual([10]);
});

test.each([
  [1000, [1000, 1500, 2000]],
  [100, [500, 1000, 1500]],
  [12_000, [12_500, 15_000, 17_500]],
])('from %i on, the labelled ticks are round', (min, labelled) => {
  const all = graduation(min, 20_000);
  expect(all.filter((_, index) => grandsCrans(all)(index)).slice(0, 3)).toEqual(labelled);
});

const ticks = graduation(1000, 20_000);

test.each([
  [1050, 0, 0.5],
  [1051, 1, 0.51],
  [900, 0, 0],
  [1100, 1, 1],
  [90_000, ticks.length - 1, ticks.length - 1],
])('%i lies near tick %i, at %f', (amount, near, position) => {
  expect(indexProche(ticks, amount)).toBe(near);
  expect(positionDuMontant(ticks, amount)).toBeCloseTo(position);
});

test.each([
  { name: 'the nearest tick, halves up', position: 2.5, current: 1000, under: 1300 },
  { name: 'nothing before the first', position: -3, current: 1000, under: 1000 },
  { name: 'nothing after the last', position: 900, current: 1000, under: 20_000 },
  { name: 'a typed amount while the cursor is near it', position: 1.9, current: 1130, under: 1130 },
  { name: 'a tick once the cursor left it', position: 2, current: 1130, under: 1200 },
])('under the cursor: $name', ({ position, current, under }) => {
  expect(montantSousLeCurseur(ticks, position, current)).toBe(under);
});

test.each([
  [12_345, 12_500],
  [50, 1000],
  [50_000, 20_000],
])('%i settles on %i', (amount, settled) => {
  expect(caler(amount, 1000, 20_000)).toBe(settled);
});

test.each([
  [1130, 1, 1200],
  [1130, -1, 1100],
  [1100, 1, 1200],
  [20_000, 1, 20_000],
  [90_000, -1, 20_000],
  [10, 1, 1000],
] as const)('from %i, one step of %i leads to %i', (amount, direction, next) => {
  expect(cranVoisin(ticks, amount, direction)).toBe(next);
});
