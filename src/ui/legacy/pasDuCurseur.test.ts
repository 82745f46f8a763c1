import { augmenter, diminuer, placeSurLaPiste } from './pasDuCurseur';

const COTES = { minimum: 100, maximum: 500 };

test.each([
  [230, 10, COTES, 220, 240],
  [490, 30, COTES, 460, 500],
  [100, 10, COTES, 100, 110],
  [0.3, 0.1, { minimum: 0, maximum: 1 }, 0.2, 0.4],
  [600, 10, COTES, 590, 500],
])('%d by steps of %d in %j goes to %d or %d', (valeur, pas, bornes, moins, plus) => {
  expect([diminuer(valeur, pas, bornes), augmenter(valeur, pas, bornes)]).toEqual([moins, plus]);
});

test('its place on the track is a share of the way', () => {
  expect([100, 200, 500, 600].map((valeur) => placeSurLaPiste(valeur, COTES))).toEqual([0, 25, 100, 125]);
  expect(placeSurLaPiste(5, { minimum: 5, maximum: 5 })).toBe(0);
});
