import { echelleDeLIcone, formeDeLaPastille, hauteurVoileBarre, positionsVoileBarre } from './barShape';
import { creerDetecteurDoubleAppui } from './doubleTap';

test('the highlight stretches halfway between two tabs and is itself again on one', () => {
  expect(formeDeLaPastille(1.5, 60)).toEqual({ translateX: 90, scaleX: 1.15, scaleY: 0.92 });
  expect(formeDeLaPastille(2, 60)).toEqual({ translateX: 120, scaleX: 1, scaleY: 1 });
  expect([1, 2, 3].map((index) => echelleDeLIcone(2, index))).toEqual([1, 1.1, 1]);
  expect([1, 2].map((index) => echelleDeLIcone(1.5, index))).toEqual([1, 1]);
});

test('the veil reaches the edge of the screen', () => {
  expect(hauteurVoileBarre(24)).toBe(84);
  expect(positionsVoileBarre(24).map((stop) => Number(stop.toFixed(4)))).toEqual([0, 0, 0.2381, 0.4762, 0.7143, 1]);
});

test.each([
  [
    [
      [1, 0],
      [1, 300],
    ],
    [false, true],
  ],
  [
    [
      [1, 0],
      [1, 301],
    ],
    [false, false],
  ],
  [
    [
      [1, 0],
      [2, 100],
    ],
    [false, false],
  ],
  [
    [
      [1, 0],
      [1, 100],
      [1, 200],
    ],
    [false, true, false],
  ],
])('presses %j are double taps: %j', (presses, doubles) => {
  const { appuyer } = creerDetecteurDoubleAppui();
  expect(presses.map(([index = 0, instant = 0]) => appuyer(index, instant))).toEqual(doubles);
});
