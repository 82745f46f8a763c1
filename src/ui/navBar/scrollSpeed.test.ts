import { cibleDuCalage, elanVers, vitesseApres, vitesseFraiche } from './scrollSpeed';

test('a speed is smoothed while steps follow each other, and starts afresh after a pause', () => {
  expect(vitesseApres(1, 0, 5)).toBe(1);
  expect(vitesseApres(0, 16, 0.032)).toBeCloseTo(1);
  expect(vitesseApres(9, 100, 0.1)).toBeCloseTo(1);
  expect(vitesseFraiche(3, 61)).toBe(0);
});

test.each([
  [0.4, 0, 0],
  [0.6, 0, 1],
  [0.3, 0.5, 1],
  [0.7, -0.5, 0],
])('released at %p with a speed of %p, the bar rests at %p', (position, speed, rest) => {
  expect(cibleDuCalage(position, speed)).toBe(rest);
  expect(elanVers(rest, position, speed)).toBe(speed);
  expect(elanVers(rest, position, -speed)).toBe(0);
});
