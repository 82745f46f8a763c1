import { type ActionDuDial, type DialState, geometrieFenetre, modalMonte, transitionDial } from './speedDialFenetre';

const PHASES = ['ferme', 'ouvert', 'fermeture'] as const;

test.each<[ActionDuDial, (DialState['phase'] | null)[]]>([
  [{ type: 'ouvrir' }, ['ouvert', null, 'ouvert']],
  [{ type: 'fermer' }, [null, 'fermeture', null]],
  [{ type: 'fermerNet' }, [null, 'ferme', 'ferme']],
  [{ type: 'finFermeture', jeton: 4 }, [null, null, 'ferme']],
  [{ type: 'finFermeture', jeton: 2 }, [null, null, null]],
])('%j leads on from each phase, or changes nothing', (action, suites) => {
  PHASES.forEach((phase, place) => {
    const avant = { phase, jeton: 4 };
    const suite = suites[place];
    const apres = transitionDial(avant, action);
    if (suite) expect(apres).toEqual({ phase: suite, jeton: 5 });
    else expect(apres).toBe(avant);
  });
});

test('its window is there until the closing has ended', () => {
  expect(PHASES.map((phase) => modalMonte({ phase, jeton: 0 }))).toEqual([false, true, true]);
});

test.each([
  [0, 78, 190, 0.18667, 0],
  [0.2, 62.4, 152, 0.34933, 0.5],
  [0.4, 46.8, 114, 0.512, 1],
  [1, 0, 0, 1, 1],
])('at %d the window stands between the button and its place', (p, x, y, echelle, opacite) => {
  const { translateX, translateY, scale, ...reste } = geometrieFenetre(p, 200, 300, 178, 340, 56);
  expect(translateX).toBeCloseTo(x);
  expect(translateY).toBeCloseTo(y);
  expect(scale).toBeCloseTo(echelle, 4);
  expect(reste.opacite).toBeCloseTo(opacite);
});

test('a window without a size is not seen', () => {
  expect(geometrieFenetre(1, 0, 300, 0, 0, 56).opacite).toBe(0);
});
