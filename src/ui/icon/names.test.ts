/*
 * Pins the glyph for known names, and the question mark for unknown ones, including `constructor`,
 * which plain objects inherit.
 */
import { glyphNamed } from './names';

test.each([
  ['trophy', 'trophy'],
  ['eye-off-outline', 'eye-slash'],
  ['eye-off-sharp', 'eye-slash'],
  ['badge-of-next-season', 'question'],
  ['constructor', 'question'],
  ['', 'question'],
])('"%s" is drawn as %s', (name, glyph) => expect(glyphNamed(name)).toBe(glyph));
