import { DUREE_SPLASH, etatSplash } from './etatSplash';

test.each([
  { t: -5, echelle: 1, plein: 1, voile: 1, logo: 1 },
  { t: 0, echelle: 1, plein: 1, voile: 1, logo: 1 },
  { t: 115, echelle: 0.7432, plein: 1, voile: 1, logo: 1 },
  { t: 230, echelle: 0.68, plein: 1, voile: 1, logo: 1 },
  { t: 274, echelle: 0.68, plein: 1, voile: 1, logo: 1 },
  { t: 275, echelle: 0.68, plein: 0, voile: 1, logo: 1 },
  { t: 363, echelle: 3.535, plein: 0, voile: 0.5, logo: 0.9375 },
  { t: DUREE_SPLASH, echelle: 30, plein: 0, voile: 0, logo: 0 },
  { t: 5000, echelle: 30, plein: 0, voile: 0, logo: 0 },
])('the opening at $t ms', ({ t, ...expected }) => {
  const state = etatSplash(t);
  expect(state.echelle).toBeCloseTo(expected.echelle, 3);
  expect(state).toEqual({ ...expected, echelle: state.echelle });
});
