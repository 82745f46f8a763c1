import { doitFermerVisionneuse, echelleBrute, echelleElastique, lacherZoome } from './glisserPourFermer';

test.each([
  [130, 0, true],
  [-130, 0, true],
  [100, 0, false],
  [30, 1000, true],
  [30, 700, false],
  [20, 1000, false],
  [200, -900, false],
  [0, 1000, false],
])('a drag of %d released at %d closes: %s', (drag, speed, closes) => {
  expect(doitFermerVisionneuse(drag, speed, 800)).toBe(closes);
});

test.each([
  [0.5, 0.9029],
  [2, 2],
  [5, 4.3548],
  [8, 4.6875],
])('a pinch of %d shows %d, and can be taken up from there', (raw, shown) => {
  expect(echelleElastique(raw)).toBeCloseTo(shown, 4);
  expect(echelleBrute(echelleElastique(raw))).toBeCloseTo(raw);
});

test('a zoomed picture glides within its margin and comes back from beyond it', () => {
  expect(lacherZoome(100, 500, 100, 400)).toEqual({ type: 'elan' });
  expect(lacherZoome(-300, -1000, 100, 400)).toEqual({ type: 'retour', cible: -100, vitesse: -137.5 });
});
