import { seuilAppuiLongCompense } from './longPressDelay';

test.each([
  [500, 380],
  [100, 10],
  [undefined, undefined],
])('a long press of %p ms is counted from the touch', (asked, passed) => {
  expect(seuilAppuiLongCompense(asked, 120)).toBe(passed);
});
