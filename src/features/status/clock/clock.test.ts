import { nombreDeSegments, segmentsDeLAnneau, tracerArc } from './ring';
import { heuresRestantesDepuis } from './statusClock';

const NOW = Date.parse('2026-06-01T12:00:00Z');

test.each([
  ['2026-06-01T12:00:00Z', 24],
  ['2026-06-01T15:00:00Z', 24],
  ['2026-05-31T12:01:00Z', 1],
  ['2026-05-31T12:00:00Z', 0],
  ['yesterday', null],
  [undefined, null],
])('published at %s, %s hours are left', (published, hours) => {
  expect(heuresRestantesDepuis(published, NOW)).toBe(hours);
});

test('a whole ring is two half arcs, a part of it one arc', () => {
  expect(tracerArc(23, 20.5, 0, 360)).toBe('M23 2.5A20.5 20.5 0 1 1 23 43.5A20.5 20.5 0 1 1 23 2.5Z');
  expect(tracerArc(23, 20.5, 0, 270)).toBe('M23 2.5A20.5 20.5 0 1 1 2.5 23');
});

test.each([
  [2, 1, 186.49, 353.51],
  [60, 1, 8.5, 9.5],
])('of %i segments, number %i runs from %d to %d', (count, place, from, to) => {
  const segment = segmentsDeLAnneau(46, 2.5, false, count).segments[place];
  expect(segment).toMatchObject({ debut: expect.closeTo(from), fin: expect.closeTo(to) });
});

test('a count that is none draws one segment', () => {
  expect([0, -3, Number.NaN, 2.7].map((count) => nombreDeSegments(count))).toEqual([1, 1, 1, 2]);
});
