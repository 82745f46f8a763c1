/*
 * Pins how an emoji is chosen, and that the codes in the table belong to their glyphs.
 */
import { EMOJIS_D_ATTENTE, emojiDEtatVide, illustrationDe } from './emojisDAttente';

// An emoji or a `null` that was asked for wins over tone and icon. `checkmark-done` is in neither
// table, so it falls to `somnolent`.
test.each([
  ['search', undefined, undefined, 'monocle'],
  ['checkmark-done', undefined, undefined, 'somnolent'],
  [undefined, 'vide', undefined, 'somnolent'],
  ['wifi-off', 'vide', undefined, null],
  ['search', 'panne', undefined, null],
  ['search', 'panne', 'loutre', 'loutre'],
  ['wifi-off', 'vide', 'loutre', 'loutre'],
  ['search', 'vide', null, null],
] as const)('%p, tone %p, asked for %p: %p', (icone, ton, emoji, attendu) => {
  expect(emojiDEtatVide(icone, ton, emoji)).toBe(attendu);
});

// Here the tone wins over the wish, unlike in the rows above.
test('a failure is never illustrated by an emoji', () => {
  expect(illustrationDe('search', 'panne', 'loutre')).toBeNull();
});

// Only the first code point counts: in `ecriture` a variation selector follows `270d`.
test('each code is that of its emoji', () => {
  for (const { glyphe, code } of Object.values(EMOJIS_D_ATTENTE)) {
    expect(glyphe.codePointAt(0)?.toString(16)).toBe(code);
  }
});
