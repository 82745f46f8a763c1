import { lignesEstimees, taillePique } from './fitting';
import { metriquesPique, repliGeist } from './textStyles';

const TITRE = metriquesPique(3);
const BOX = { largeur: 300, hauteur: 100 };

test.each([
  [1, { fontFamily: 'PlayfairDisplay_700Bold', taille: 32, interligne: 1.18, aCharger: true }],
  [3, { fontFamily: 'Geist_700Bold', taille: 38, interlettrage: -0.8, interligne: 1.12 }],
  [10, { fontFamily: 'Geist_600SemiBold', taille: 36, graisse: 600, interligne: 1.25 }],
  [-1, { fontFamily: 'Geist_700Bold', taille: 30, interligne: 1.25 }],
  [null, { fontFamily: 'Geist_700Bold', taille: 30, interligne: 1.25 }],
])('style number %s', (number, metrics) => {
  expect(metriquesPique(number)).toMatchObject(metrics);
});

test('a face that is not there yet changes no size', () => {
  const poster = metriquesPique(6);
  expect(repliGeist(poster)).toEqual({ ...poster, fontFamily: 'Geist_600SemiBold', aCharger: false });
});

// Thirteen characters fit on a line.
test.each([
  ['  ', 1],
  ['a\n\nb', 3],
  ['123456 123456', 1],
  ['123456 1234567', 2],
  [`a ${'x'.repeat(14)} b`, 3],
  [`${'x'.repeat(26)} b`, 3],
])('%j takes %i lines', (text, lines) => {
  expect(lignesEstimees(text, 38, TITRE, BOX.largeur)).toBe(lines);
});

test.each([
  ['', 38],
  ['x'.repeat(30), 35],
  ['x'.repeat(280), 20],
])('%j is drawn at %i', (text, size) => {
  expect(taillePique(text, TITRE, BOX).taille).toBe(size);
});
