import { cranAuLacher, hauteursDesCrans } from './cransDeFeuille';

test('resting places are points or shares of the room, within it and in order', () => {
  expect(hauteursDesCrans(['90%', 300, '50%', 2000], 800)).toEqual([300, 400, 720, 800]);
});

test.each([
  ['left near a place', 640, 0, 720],
  ['thrown up', 420, -1200, 720],
  ['thrown down from the top', 720, 2000, 400],
  ['pulled a little below the lowest', 345, 0, 400],
  ['pulled well below it', 335, 0, 0],
  ['flicked down from the lowest', 400, 400, 0],
])('%s', (_, hauteur, vitesse, cible) => expect(cranAuLacher(hauteur, vitesse, [400, 720], true)).toBe(cible));

test('a sheet that can’t be pulled shut comes back', () => {
  expect(cranAuLacher(100, 3000, [400, 720], false)).toBe(400);
});
