/*
 * Pins the numbers that the token functions produce, so a changed factor, threshold or table row
 * fails here. The cases cover the raise of prose, the snapping of written sizes, the faces by
 * darkness, the smallest role and the widening of gaps and radii.
 */
import { borderRadius, ecart, rayon } from './spacing';
import {
  createTextScaleV2,
  fs,
  resolveV2Variant,
  styleTexteV2,
  TAILLE_MIN_V2,
  TYPO,
  TYPO_V2,
  tailleTexte,
} from './typography';

test.each([
  [9.5, 11],
  [12, 13.5],
  [14, 15.5],
  [15, 16],
  [17, 18],
  [18, 18.5],
  [20, 20.5],
  [21, 21],
  [22, 22],
])('prose of %d is raised to %d', (size, raised) => expect(tailleTexte(size)).toBe(raised));

// Includes the ties 15 and 13.75, the edges 9, 21 and 23 at a distance of exactly one, and sizes
// too far from a step to change.
test.each([
  [15, 17],
  [13.75, 15.5],
  [19, 18.5],
  [20, 20],
  [21, 22],
  [23, 22],
  [24, 24],
  [9, 11],
  [8, 8],
  [40, 40],
])('a written size of %d is drawn at %d', (written, drawn) => expect(fs(written)).toBe(drawn));

test('prose is raised with its line, amounts keep their design', () => {
  const { text, mono } = createTextScaleV2(true);
  const short = ({ fontSize, lineHeight, letterSpacing }: typeof text.body) => [fontSize, lineHeight, letterSpacing];
  expect(short(text.screenTitle)).toEqual([22, 27.5, -0.7]);
  expect(short(text.subPageTitle)).toEqual([16.5, 21.3, -0.46]);
  expect(short(text.body)).toEqual([14.5, 21.8, 0]);
  expect(short(text.meta)).toEqual([12, 16.6, 0]);
  expect(short(mono.balanceHero)).toEqual([40, 44, -2.2]);
  expect(resolveV2Variant('amount', true)).toEqual(mono.amountLarge);
  // An inherited object key must not count as a variant.
  expect(resolveV2Variant('constructor', true)).toBeNull();
});

test('only the thin face grows stronger in light mode', () => {
  const faces = (isDark: boolean) => Object.values(createTextScaleV2(isDark).text).map((style) => style.fontFamily);
  const light = faces(false);
  // Both lists follow the same table order, so faces are compared role by role.
  expect(light).toEqual(faces(true).map((face) => (face === 'Geist_400Regular' ? 'Geist_500Medium' : face)));
  expect(styleTexteV2('corps', false).fontFamily).toBe('Geist_500Medium');
  // A bold role must be identical in both modes.
  expect(styleTexteV2('titreEcran', false)).toEqual(styleTexteV2('titreEcran', true));
});

test('no role lies below the smallest size', () => {
  const sizes = [...Object.values(TYPO_V2), ...Object.values(TYPO)].map((role) => role.fontSize);
  expect(Math.min(...sizes)).toBeGreaterThanOrEqual(TAILLE_MIN_V2);
});

test('gaps widen and radii grow, nothing and pills stay', () => {
  // At most 12 points are widened: 8 gives 12.8, rounded to 13, and 24 gains 7.2 and ends at 31.
  expect([0, 2, 4, 6, 8, 10, 12, 16, 24].map(ecart)).toEqual([0, 3, 6, 10, 13, 16, 19, 23, 31]);
  expect([0, 2, 6, 8, 10, 12, 16, 40, 9999].map(rayon)).toEqual([0, 3, 8, 10, 13, 15, 20, 50, 9999]);
  // Relies on insertion order, which holds because keys such as '2xl' are not integer keys.
  expect(Object.values(borderRadius)).toEqual([10, 15, 20, 25, 30, 40, 50, 9999]);
});
