import type { Status } from '#/features/status/status';
import { dureeDAffichage, issueDuLacher, parDate, premierStatut } from './viewerRules';

const status = (id: string, fields = {}) => ({ id, type: 'TEXT', createdAt: '', ...fields }) as Status;

test.each([
  [100, 0, 'rester'],
  [40, 1000, 'fermer'],
  [-60, -200, 'repondre'],
  [-60, 0, 'rester'],
  [10, -2000, 'rester'],
  [-100, 800, 'rester'],
])('let go after %i at %i a second: %s', (travel, speed, outcome) => {
  expect(issueDuLacher(travel, speed, 120)).toBe(outcome);
});

test.each([
  ['b', 0, 1],
  ['gone', 1, 2],
  [undefined, 9, 0],
  [undefined, 0, 0],
])('asked for %s with %i unseen, it begins at %i', (asked, unseen, place) => {
  expect(
    premierStatut(
      ['a', 'b', 'c'].map((id) => status(id)),
      asked,
      unseen,
    ),
  ).toBe(place);
});

test('a new status comes after the older ones, in whatever order they are served', () => {
  const served = ['2026-01-02', '2026-01-03', '2026-01-01'].map((createdAt) => status(createdAt, { createdAt }));
  expect(parDate(served).map(({ id }) => id)).toEqual(['2026-01-01', '2026-01-02', '2026-01-03']);
});

test('a long sound is heard to its end', () => {
  const sounds = [{}, { audioDuration: 2 }, { audioDuration: 45 }, { sonicSticker: { audioDuration: 8 } }];
  expect(sounds.map((sound) => dureeDAffichage(status('a', sound)))).toEqual([6000, 6000, 45_000, 8000]);
});
