import { doigtDeRangee, doitDefier, positionDeRangee, SEUIL_DEFIER } from './discussionRowDefier';

it('resists past the threshold, and a finger takes the row up where it stands', () => {
  const finger = -SEUIL_DEFIER - 100;
  expect(positionDeRangee(30)).toBe(0);
  expect(positionDeRangee(finger)).toBeCloseTo(-SEUIL_DEFIER - 22.6, 1);
  expect(doigtDeRangee(positionDeRangee(finger))).toBeCloseTo(finger);
});

it.each([
  ['at the threshold', -SEUIL_DEFIER, 0, true],
  ['short of it', 1 - SEUIL_DEFIER, 0, false],
  ['flicked', -20, -1000, true],
  ['past it, on the way back', -SEUIL_DEFIER - 50, 1000, false],
])('released %s', (_name, finger, speed, challenges) => {
  expect(doitDefier(finger, speed)).toBe(challenges);
});
