import {
  arrowLook,
  cibleDuToucher,
  decalageDuDoigt,
  decisionBalayage,
  NO_TOUCH,
  repondAuLacher,
} from './balayageDeListe';

test.each([
  [112, 0, false],
  [113, 0, true],
  [60, 1100, true],
  [40, 0, false],
])('a finger that went %i px and leaves at %i px/s answers: %p', (dx, vitesse, expected) => {
  expect(repondAuLacher(dx, vitesse)).toBe(expected);
});

test('the row follows at half the speed, and no further than its arrow', () => {
  expect([50, 200, -30].map(decalageDuDoigt)).toEqual([25, 48, 0]);
});

test.each([
  [19, 0, 'visee', null],
  [20, 0, 'visee', 'prendre'],
  [-11, 0, 'visee', null],
  [-12, 0, 'visee', 'laisser'],
  [30, -31, 'visee', 'laisser'],
  [25, 20, 'visee', 'prendre'],
  [159, 0, 'inconnue', null],
  [160, 0, 'inconnue', 'laisser'],
] as const)('a finger at %i, %i from a row that is %s: %s', (dx, dy, cible, expected) => {
  expect(decisionBalayage({ dx, dy, cible })).toBe(expected);
});

test('a row is that of the gesture only where both saw the touch begin', () => {
  const row = { id: 'm1', x: 100, y: 300 };
  expect([cibleDuToucher(row, 106, 294), cibleDuToucher(row, 100, 307), cibleDuToucher(NO_TOUCH, 0, 0)]).toEqual([
    'm1',
    null,
    null,
  ]);
});

test.each([
  [0.3, 0.5, 0.68],
  [0.5, 0.643, 0.8],
  [1, 1, 1],
])('uncovered by %d, the arrow has the opacity %d and the scale %d', (progress, opacity, scale) => {
  expect(arrowLook(progress)).toEqual({ opacity: expect.closeTo(opacity), scale: expect.closeTo(scale) });
});
