import { decalageDuDoigt, repondAuLacher } from './balayageDeListe';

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
