import { comportementPhoto } from './photoBehaviour';
import { degradeCouverture, placeDuPseudo } from './posterGeometry';
import { largeurEnEm, meilleureCoupe, miseEnPseudo } from './usernameFitting';
import { opaciteVoileProfil, photoSousLaBarre } from './voileProfil';

test.each([
  ['roi des pronos', 'roi des', 'pronos'],
  ['le_roi_du_prono', 'le_roi_', 'du_prono'],
  ['MaxiPronos', 'Maxi', 'Pronos'],
  ['x_pronostiqueur', 'x_pronos', 'tiqueur'],
  ['a bcd', 'a', 'bcd'],
  ['abc', 'ab', 'c'],
])('%s breaks into %s and %s', (name, ...lines) => {
  expect(meilleureCoupe([...name]).lignes).toEqual(lines);
});

test.each([
  ['', 1, 1, 40],
  ['awa', 1, 1, 40],
  ['awa', 2, 1, 48],
  ['le_roi_du_prono', 1, 2, 30],
  ['W'.repeat(20), 2, 2, 19],
])('"%s" at text scale %d takes %i line(s) of size %i, and fits a small phone', (name, scale, lines, size) => {
  const place = placeDuPseudo(360);
  const { lignes, taille } = miseEnPseudo(name, place, scale);
  expect([lignes.length, taille]).toEqual([lines, size]);
  for (const line of lignes) expect(largeurEnEm(line) * taille).toBeLessThan(place);
});

test.each([
  [0, 138],
  [60, 500],
  [400, 138],
])('the shade of bands %i and %i high keeps its stops in order', (top, bottom) => {
  const { positions } = degradeCouverture(300, top, bottom);
  expect([...new Set(positions)].sort((a, b) => a - b)).toEqual(positions);
});

test.each([
  ['https://a.test/1.png', true, 'choix'],
  ['https://a.test/1.png', false, 'voir'],
  ['  ', true, 'changer'],
  [null, false, 'aucun'],
])('a press on %j, changeable %s: %s', (address, mayChange, behaviour) => {
  expect(comportementPhoto(address, mayChange)).toBe(behaviour);
});

test('the veil comes once the poster has gone, and the bar darkens once the cover has', () => {
  expect([0, 400, 410, 420, 900].map((y) => opaciteVoileProfil(y, 400, 20))).toEqual([0, 0, 0.5, 1, 1]);
  expect([275, 276].map((y) => photoSousLaBarre(y, 300, 24))).toEqual([true, false]);
});
