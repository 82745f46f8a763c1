/*
 * Checks the outcome hues and inks through the real light and dark sets, along with the colour
 * arithmetic they rest on.
 */
import { CLAIR_V2, SOMBRE_V2 } from '#/design/tokens/colors';
import { contraste, depuisHex, enHex, teinteOklch } from './colorMaths';
import { bulleTeintee, procheDuVertMaison, ramenerHorsViolet, teinteIssueMemorisee } from './outcomeInks';

// Both ends of the violet band, 235 and 325, are moved, and the pivot 285 goes to the pink side.
// Rounding comes before wrapping, so 359.6 becomes 360 and then 0.
test.each([
  [234, 234],
  [235, 230],
  [284, 230],
  [285, 335],
  [325, 335],
  [326, 326],
  [-10, 350],
  [359.6, 0],
])('hue %d is worn as %d', (hue, worn) => expect(ramenerHorsViolet(hue)).toBe(worn));

test('every outcome ink reads on its own bubble, in light and dark', () => {
  for (let hue = 0; hue < 360; hue += 1)
    for (const set of [CLAIR_V2, SOMBRE_V2]) {
      const { encre, remplissage } = bulleTeintee(teinteIssueMemorisee(hue), set);
      expect(contraste(depuisHex(encre), depuisHex(remplissage))).toBeGreaterThanOrEqual(4.5);
    }
  // toBe asks for the same object: both hues normalise to the key 10.
  expect(teinteIssueMemorisee(370)).toBe(teinteIssueMemorisee(10));
});

test('colours near the house green pass for it, all around the circle', () => {
  expect(procheDuVertMaison('#22B07D', SOMBRE_V2)).toBe(true);
  expect(procheDuVertMaison('#E4BC58', SOMBRE_V2)).toBe(false);
  const red = { ...SOMBRE_V2, vert: '#FF0055' };
  // Makes sure that the two hues lie on either side of 0, so the next check passes only by the
  // short way round.
  expect(Math.abs(teinteOklch('#E0559A') - teinteOklch(red.vert))).toBeGreaterThan(180);
  expect(procheDuVertMaison('#E0559A', red)).toBe(true);
});

test('colours out of range are brought back', () => {
  expect(enHex([1.2, -0.1, 0.5])).toBe('#FF0080');
  expect(contraste([0, 0, 0], [1, 1, 1])).toBeCloseTo(21, 10);
});
