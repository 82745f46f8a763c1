/*
 * Checks the rewriting of path data on two worked cases, then that the real tables hold nothing it
 * would misread.
 */
import { BOLD } from './bold';
import { FILL } from './fill';
import { REGULAR } from './regular';
import { scaleOutline } from './scaleOutline';

// `-4.5.5` is two figures, -4.5 and .5. In the second row two arcs share one letter, and the angle
// and flags of both stay unscaled.
test.each([
  ['M10,20l-4.5.5H8Z', 'M5 10l-2.25 0.25H4Z'],
  ['a8,8,30,1,0,16-2,4,4,0,0,1,2,2', 'a4 4 30 1 0 8 -1 2 2 0 0 1 1 1'],
])('%s at half its size is %s', (d, half) => {
  expect(scaleOutline(d, 0.5)).toBe(half);
});

// A factor of 1 serves to put single spaces between the figures, so that each arc can be matched
// in groups of seven.
test('no outline has what would be misread: an exponent, or flags of an arc run together', () => {
  const misread = (d: string) =>
    /e/i.test(d) ||
    (scaleOutline(d, 1).match(/a[^a-z]*/gi) ?? []).some((arc) => !/^a((\S+ ){3}[01] [01] \S+ \S+( |$))+$/i.test(arc));
  expect([REGULAR, BOLD, FILL].flatMap(Object.values).filter(misread)).toEqual([]);
});
