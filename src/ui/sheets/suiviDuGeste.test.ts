import { defilementBorne, laFeuilleSuitLeGeste, mesuresDeFeuille } from './suiviDuGeste';

test.each([
  ['the handle, content scrolled', 300, 28, true],
  ['just below it, content scrolled', 300, 29, false],
  ['the content at its top', 0.5, 400, true],
  ['the content hardly scrolled', 0.6, 400, false],
])('touching %s', (_, defilement, y, suit) => expect(laFeuilleSuitLeGeste(defilement, y)).toBe(suit));

test.each([
  ['within range', 100, 900, 400, 100],
  ['past the end', 700, 900, 400, 500],
  ['content that fits', 700, 300, 400, 0],
  ['not measured yet', 700, 0, 400, 700],
])('a recorded offset, %s', (_, defilement, contenu, visible, attendu) => {
  expect(defilementBorne(defilement, contenu, visible)).toBe(attendu);
});

const forme = { scrollable: true, autoHeight: false, piedFixe: false };

test.each([
  ['scrolling', forme, { maxHeight: 850 }, { paddingHorizontal: 24, paddingBottom: 40 }],
  [
    'scrolling, over a footer',
    { ...forme, piedFixe: true },
    { maxHeight: 850 },
    { paddingHorizontal: 24, paddingBottom: 16 },
  ],
  ['of a fixed height', { ...forme, scrollable: false, height: 0.6 }, { height: 600 }, undefined],
  [
    'as high as its content',
    { ...forme, autoHeight: true, height: 0.2, marge: 16 },
    { maxHeight: 900 },
    { paddingHorizontal: 16, paddingBottom: 32 },
  ],
  ['as high as its own list', { ...forme, autoHeight: true, scrollable: false }, { maxHeight: 900 }, undefined],
])('a sheet %s', (_, donnee, taille, contenu) => {
  expect(mesuresDeFeuille(donnee, 1000, 0)).toMatchObject({ taille, contenu });
});

test('the phone’s bar is kept clear', () => {
  expect(mesuresDeFeuille(forme, 1000, 34).contenu?.paddingBottom).toBe(50);
  expect(mesuresDeFeuille(forme, 1000, 34).pied.paddingBottom).toBe(34);
  expect(mesuresDeFeuille(forme, 1000, 0).pied.paddingBottom).toBe(16);
});
