import { arrivee } from './elanDeSouris';

test.each([
  { name: 'left alone, it goes to the nearest step', offset: 127, vitesse: 0, end: 132 },
  { name: 'thrown, it glides on', offset: 120, vitesse: 1, end: 300 },
  { name: 'it stops at the end', offset: 1100, vitesse: 5, end: 1188 },
  { name: 'with less motion it glides no further than the next step', offset: 120, vitesse: 5, reduit: true, end: 132 },
])('$name', ({ offset, vitesse, reduit = false, end }) => {
  expect(arrivee({ offset, vitesse, pas: 12, max: 1189, reduit })).toBe(end);
});
