/*
 * Guards the link between a member's name and their colour, along with the shortening of names to
 * initials and the alpha helper.
 */
import {
  getAvatarColor,
  getAvatarGradient,
  getAvatarPastel,
  getInitiale,
  getInitials,
  hashString,
} from './memberColors';
import { withAlpha } from './withAlpha';

test('a member has one colour, however the name is typed', () => {
  // For 'abc': 97, then 97 × 31 + 98 = 3105, then 3105 × 31 + 99 = 96354. Modulo the 12 colours
  // that is 6, the seventh entry of the table.
  expect([hashString(''), hashString('abc')]).toEqual([0, 96354]);
  for (const name of ['abc', 'Abc', ' ABC '])
    expect(getAvatarPastel(name)).toEqual({ fond: '#DCF2CA', encre: '#426E1C' });
  expect(getAvatarGradient('abc')).toEqual(['#2A4B0D', '#498416']);
  // A missing name counts as empty text, whose hash of 0 picks the first entry.
  expect(getAvatarColor(null)).toBe('#1A569B');
  // The one text hash whose absolute value doesn't fit a signed number.
  expect(hashString('polygenelubricants')).toBe(2 ** 31);
});

test.each([
  ['jean dupont', 'JD', 'J'],
  [' jean ', 'JE', 'J'],
  ['élodie d', 'ÉD', 'É'],
  ['🦊renard', '🦊R', '🦊'],
  ['  ', '?', '?'],
  [undefined, '?', '?'],
])('%p is shortened to %p', (name, initials, initial) => {
  expect([getInitials(name), getInitiale(name)]).toEqual([initials, initial]);
});

test.each([
  ['#FF8000', 0.5, 'rgba(255, 128, 0, 0.5)'],
  ['#FFF', 1, '#FFF'],
  ['rgba(0, 0, 0, 1)', 0.5, 'rgba(0, 0, 0, 1)'],
])('%p at %p is %p', (color, alpha, text) => expect(withAlpha(color, alpha)).toBe(text));
