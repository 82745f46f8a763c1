import { createGhostTapGuard } from './ghostTapGuard';

test('a tap passes 400 ms after the last one that did, whatever was dropped between them', () => {
  const [pass, other] = [createGhostTapGuard(), createGhostTapGuard()];
  const at = 1_800_000_000_000;
  expect([0, 300, 450, 849, 850].map((ms) => pass(at + ms))).toEqual([true, false, true, false, true]);
  expect(other(at + 851)).toBe(true);
  // The clock was set back.
  expect(pass(at)).toBe(true);
});
