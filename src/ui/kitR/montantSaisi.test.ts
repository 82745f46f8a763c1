import { FINE } from '#/core/format/amounts';
import { montantMontre, nettoyerMontant, RAPIDES_PAR_DEFAUT, rapidesAbordables } from './montantSaisi';

test.each([
  ['00120', '120'],
  [`1${FINE}500 ZUV`, '1500'],
  ['-12,50', '1250'],
  ['0', '0'],
  ['000', '0'],
  ['12345678901', '1234567890'],
  ['00000000001234', '1234'],
  ['', ''],
  ['ZUV', ''],
])('%p is cleaned to %p', (saisi, propre) => {
  expect(nettoyerMontant(saisi)).toBe(propre);
});

test.each([
  ['12500', true, '12500'],
  ['12500', false, `12${FINE}500`],
  ['', false, ''],
  ['', true, ''],
])('%p shows as a figure (typing: %p)', (valeur, enSaisie, montre) => {
  expect(montantMontre(valeur, enSaisie)).toBe(montre);
});

test.each([
  [4999, [1000]],
  [5000, [1000, 5000]],
  [0, []],
  [null, [1000, 5000, 10_000, 50_000]],
  [undefined, [1000, 5000, 10_000, 50_000]],
])('a balance of %p can afford %p', (solde, montants) => {
  expect(rapidesAbordables(RAPIDES_PAR_DEFAUT, solde).map(({ zuv }) => zuv)).toEqual(montants);
});
