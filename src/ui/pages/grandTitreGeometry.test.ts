import {
  couleursDuVoile,
  fondDeBarreAu,
  grandTitreAu,
  hauteurBarre,
  hauteurVoile,
  petitTitreAu,
  retraitApresRetour,
} from './grandTitreGeometry';
import { opaciteDuPetitTitre } from './smallTitleLayout';

test.each([
  { scroll: -20, grand: 1, echelle: 1, petit: 0, monte: 6, fond: 0 },
  { scroll: 5, grand: 1 - 5 / 36.8, echelle: 1 - (0.08 * 5) / 46, petit: 0, monte: 6, fond: 0.5 },
  { scroll: 35.65, grand: 1 - 35.65 / 36.8, echelle: 0.938, petit: 0.5, monte: 3, fond: 1 },
  { scroll: 46, grand: 0, echelle: 0.92, petit: 1, monte: 0, fond: 1 },
  { scroll: 900, grand: 0, echelle: 0.92, petit: 1, monte: 0, fond: 1 },
])('a page scrolled by $scroll', ({ scroll, grand, echelle, petit, monte, fond }) => {
  const grandTitre = grandTitreAu(scroll);
  const petitTitre = petitTitreAu(scroll);
  expect(grandTitre.opacity).toBeCloseTo(grand);
  expect(grandTitre.transform[0]?.scale).toBeCloseTo(echelle);
  expect(petitTitre.opacity).toBeCloseTo(petit);
  expect(petitTitre.transform[0]?.translateY).toBeCloseTo(monte);
  expect(fondDeBarreAu(scroll).opacity).toBeCloseTo(fond);
});

test.each([
  { defilement: 18, fin: 40, opacite: 0 },
  { defilement: 40, fin: 40, opacite: 1 },
  { defilement: 34.2, fin: 76, opacite: 0 },
  { defilement: 55.1, fin: 76, opacite: 0.5 },
  { defilement: -10, fin: 76, opacite: 0 },
  { defilement: 500, fin: 76, opacite: 1 },
])('a list scrolled by $defilement under a title of $fin', ({ defilement, fin, opacite }) => {
  expect(opaciteDuPetitTitre(defilement, fin)).toBeCloseTo(opacite);
});

test('the bar, its veil and the title beside a back button', () => {
  expect(hauteurBarre()).toBe(54);
  expect(hauteurVoile(24, hauteurBarre())).toBe(98);
  expect([undefined, 16, 60].map((retrait) => retraitApresRetour(retrait))).toEqual([48, 32, 0]);
});

test.each([
  { fond: '#0A0B0C', sombre: false, premier: 'rgba(10, 11, 12, 0.97)', dernier: 'rgba(10, 11, 12, 0)' },
  { fond: '#0A0B0C', sombre: true, premier: 'rgba(10, 11, 12, 0.95)', dernier: 'rgba(10, 11, 12, 0)' },
  { fond: 'white', sombre: false, premier: 'white', dernier: 'white' },
])('a veil of $fond, dark: $sombre', ({ fond, sombre, premier, dernier }) => {
  const couleurs = couleursDuVoile(fond, sombre);
  expect([couleurs.length, couleurs[0], couleurs[6]]).toEqual([7, premier, dernier]);
});
