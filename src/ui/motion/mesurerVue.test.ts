import { mesurerVue, visibleALEcran } from './mesurerVue';

const vue = (x: number, y: number, largeur: number, hauteur: number) => ({
  measureInWindow: (repondre: (...mesure: [number, number, number, number]) => void) =>
    repondre(x, y, largeur, hauteur),
});

test.each([
  { name: 'with an offset', mesuree: vue(8, 100, 40, 20), mesure: { x: 8, y: 124, largeur: 40, hauteur: 20 } },
  { name: 'flat', mesuree: vue(0, 0, 0, 40), mesure: { x: 0, y: 24, largeur: 0, hauteur: 40 } },
  { name: 'not laid out', mesuree: vue(0, 0, 0, 0), mesure: null },
  { name: 'gone', mesuree: null, mesure: null },
])('$name', async ({ mesuree, mesure }) => {
  expect(await mesurerVue(mesuree, 24)).toEqual(mesure);
});

test('a view that answers too late counts as gone', async () => {
  jest.useFakeTimers();
  let repondre = (..._mesure: [number, number, number, number]) => {};
  const mesure = mesurerVue({
    measureInWindow: (answer) => {
      repondre = answer;
    },
  });
  jest.advanceTimersByTime(250);
  repondre(0, 0, 10, 10);
  expect(await mesure).toBeNull();
});

test.each([
  { y: -30, hauteur: 40, visible: true },
  { y: -40, hauteur: 40, visible: false },
  { y: 799, hauteur: 40, visible: true },
  { y: 800, hauteur: 40, visible: false },
  { y: 10, hauteur: 0, visible: false },
])('at $y, $hauteur high: $visible', async ({ y, hauteur, visible }) => {
  expect(await visibleALEcran(vue(0, y, 100, hauteur), 800)).toBe(visible);
});
