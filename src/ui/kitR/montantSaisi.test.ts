import { FINE } from '#/core/format/amounts';
import { montantMontre, RAPIDES_PAR_DEFAUT, rapidesAbordables } from './montantSaisi';

test.each([
  ['12500', `12${FINE}500`],
  ['', ''],
])('%p shows as a figure', (valeur, montre) => {
  expect(montantMontre(valeur)).toBe(montre);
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
