import { hauteurDeLaBande, placeDeLaPhoto, presenceSousLaBarre } from './heroGeometry';

const hauteurs = { pleine: 260, compacte: 116 };

test.each<[state: string, compaction: number, scroll: number, height: number, translateY: number]>([
  ['at rest', 0, 0, 260, 0],
  ['scrolled', 0, 90, 260, 0],
  ['pulled down', 0, -60, 320, -60],
  ['reduced to the bar', 1, 0, 260, -72],
])('the photo %s', (_state, compaction, scroll, height, translateY) => {
  const place = placeDeLaPhoto(compaction, scroll, hauteurs);
  expect(place.height).toBe(height);
  expect(place.translateY + 0).toBe(translateY);
});

test('the band shrinks to the bar, and words leave before they run into it', () => {
  expect([0, 0.5, 1].map((progress) => hauteurDeLaBande(progress, hauteurs))).toEqual([260, 188, 116]);
  expect([200, 116, 108, 100, 20].map((top) => presenceSousLaBarre(top, 116))).toEqual([1, 1, 0.5, 0, 0]);
});
