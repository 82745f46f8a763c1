import { placesDesSegments, type SegmentDeJauge, segmentEnTete } from './segments';

const shares = (...percents: number[]): SegmentDeJauge[] =>
  percents.map((percent, place) => ({ code: 'ABC'[place] ?? '', label: '', percent }));

test.each([
  [[50, 50], 'A'],
  [[20, 30, 50], 'C'],
  [[], undefined],
])('with shares of %p, %p leads', (percents, code) => {
  expect(segmentEnTete(shares(...percents))?.code).toBe(code);
});

test('an outcome without bets keeps a sliver; a bar without room draws nothing', () => {
  const [all, none] = placesDesSegments(shares(100, 0), 103, 2);
  expect([all?.width, none?.x, none?.width]).toEqual([100, 102, 1]);
  expect(placesDesSegments(shares(40, 60), 1, 2).map(({ width }) => width)).toEqual([0, 0]);
});
