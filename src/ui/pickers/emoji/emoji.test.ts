import { stored } from '#/platform/keyValue/fake';
import { chargerGroupes } from './chargerGroupes';
import { ajouterRecent, CLE_RECENTS, CLE_TON, chargerRecents, chargerTon } from './emojiHabits';
import { construireLignes, sectionsParDefaut } from './emojiLines';
import { indexerParEmoji } from './emojiTable';
import { rechercher } from './rechercher';
import { tonePlace } from './tonePlace';

test.each([
  ['fr', 'Cœur rouge', '❤️'],
  ['fr', 'trophee', '🏆'],
  ['de', ' drapeau fran', '🇫🇷'],
  ['en-GB', 'thumbs up', '👍'],
  ['en', '❤', '❤️'],
])('in %s, "%s" finds %s first', async (language, query, glyph) => {
  expect(rechercher(await chargerGroupes(language), query)[0]?.emoji).toBe(glyph);
});

test('keywords find, labels rank', () => {
  const labels = ['kitten', 'black cats', 'catapult', 'grinning cat', 'cat'];
  const emojis = labels.map((libelle, place) => ({ emoji: `${place}`, libelle, mots: 'cat' }));
  const found = rechercher(
    [{ id: 'animals', emojis: [...emojis, { emoji: '🐈', libelle: 'cat', mots: 'scat' }] }],
    'cat',
  );
  expect(found.map(({ libelle }) => libelle)).toEqual(labels.reverse());
});

test('a search gives 64 at the most, and nothing for blanks', async () => {
  const groups = await chargerGroupes('en');
  expect([rechercher(groups, 'face').length, rechercher(groups, '  ').length]).toEqual([64, 0]);
});

test('the recents head the sections in the tone in which they were picked', async () => {
  const groups = await chargerGroupes('fr');
  const lines = (recents: string[]) => construireLignes(sectionsParDefaut(groups, recents, indexerParEmoji(groups)));
  expect(lines([])[0]?.cle).toBe('t:smileys');
  expect(lines(['👍🏾', 'unknown'])[1]).toEqual({
    type: 'rangee',
    cle: 'r:recents:0',
    emojis: [{ emoji: '👍🏾', libelle: 'pouce vers le haut', mots: expect.any(String) }],
  });
});

test('a pick moves to the front, and pushes the oldest of sixteen out', () => {
  const full = [...'abcdefghijklmnop'];
  expect([ajouterRecent(full, 'c').join(''), ajouterRecent(full, 'z').join('')]).toEqual([
    'cabdefghijklmnop',
    'zabcdefghijklmno',
  ]);
});

test.each([
  ['[1,"🔥"]', '3', ['🔥'], 3],
  ['{"a":1}', '7', [], 0],
  ['[', 'dark', [], 0],
])('stored %s and %s are read as %j and %i', async (recents, tone, ...expected) => {
  stored.set(CLE_RECENTS, recents).set(CLE_TON, tone);
  expect([await chargerRecents(), await chargerTon()]).toEqual(expected);
});

test.each([
  [16, 200, { gauche: 16, haut: 144 }],
  [334, 60, { gauche: 104, haut: 108 }],
])('the tones of a cell at %i, %i stay inside the picker and off its field', (x, y, expected) => {
  const picker = { x: 0, y: 500, largeur: 390, hauteur: 300 };
  expect(tonePlace({ x, y: 500 + y, largeur: 40, hauteur: 42 }, picker, 16, 54)).toEqual(expected);
});
