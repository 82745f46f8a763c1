/*
 * Checks the clock helpers with an identity curve, so that the expected numbers show the phase and
 * sampling arithmetic alone.
 */
import { allerRetour, phaseDe, tableDeBoucle } from './phases';

const same = (t: number) => t;

test('a clock goes there and back once a turn', () => {
  expect(phaseDe(7.3)).toBeCloseTo(0.3);
  // Quarters are exact in binary, so strict equality holds here, while 7.3 - 7 needs the tolerance
  // above.
  expect([7, 7.25, 7.5, 7.75].map((clock) => allerRetour(clock, same))).toEqual([0, 0.5, 1, 0.5]);
});

test('a loop is read from 25 points', () => {
  const { inputRange, outputRange } = tableDeBoucle(same);
  expect(inputRange).toHaveLength(25);
  expect(inputRange[1]).toBe(1 / 24);
  expect(outputRange).toEqual(inputRange);
});
