/*
 * Pins the motion curves to known values, so that a change to the solver or to a control point
 * shows up as a number.
 */
import {
  bezierCubique,
  courbeDefaut,
  depassementOuverture,
  depassementRepli,
  easeOutQuint,
  elanRepli,
  fermetureDeFeuille,
  ouvertureDeFeuille,
} from './curves';

test('a Bezier starts at 0 and ends at 1, whatever its control points', () => {
  // Times outside 0 to 1 are held to the ends, even with control points as far out as 5 and -5.
  expect(bezierCubique(0.9, 5, 0.1, -5, -0.5)).toBe(0);
  expect(bezierCubique(0.9, 5, 0.1, -5, 1.2)).toBe(1);
});

// `elanRepli` is already back at 1 by half time, since it peaks early, at 0.231.
test.each([
  { curve: ouvertureDeFeuille, expected: 0.8755 },
  { curve: fermetureDeFeuille, expected: 0.8037 },
  { curve: easeOutQuint, expected: 0.966 },
  { curve: courbeDefaut, expected: 0.8024 },
  { curve: elanRepli, expected: 1 },
])('$curve.name at half time', ({ curve, expected }) => {
  expect(curve(0.5)).toBeCloseTo(expected, 4);
});

test('a steep Bezier, where Newton fails, is still solved', () => {
  // x(s) is nearly flat in the middle: its inverse must stay monotonous and symmetric.
  const values = Array.from({ length: 101 }, (_, i) => bezierCubique(1, 0, 0, 1, i / 100));
  // A solver that landed on a wrong root would show as a drop between neighbours.
  for (let i = 1; i < values.length; i += 1) expect(values[i]).toBeGreaterThanOrEqual(values[i - 1] as number);
  expect(values[50]).toBeCloseTo(0.5, 3);
});

test.each([
  { curve: depassementOuverture, at: 0.684, peak: 1.0299 },
  { curve: depassementRepli, at: 0.675, peak: 1.0334 },
  { curve: elanRepli, at: 0.231, peak: 1.0334 },
])('$curve.name passes its end by a known share', ({ curve, at, peak }) => {
  expect(curve(at)).toBeCloseTo(peak, 4);
  // Values 0.05 to either side must be lower, which places the peak near `at`. A peak of 1.0299
  // overshoots by about 3 %.
  expect(Math.max(curve(at - 0.05), curve(at + 0.05))).toBeLessThan(curve(at));
  expect(curve(1)).toBe(1);
});
