import { isExclusionInForce, limitOf } from './gamblingRecords';

test.each([
  [{ isExcluded: true }, true],
  [{ isExcluded: true, excludedUntil: 'bientôt' }, true],
  [{ isExcluded: true, excludedUntil: '2026-07-01T00:00:00Z' }, true],
  [{ isExcluded: true, excludedUntil: '2026-06-01T00:00:00Z' }, false],
  [{ isExcluded: false }, false],
])('%j is in force in mid-June: %s', (state, isInForce) => {
  expect(isExclusionInForce(state, Date.parse('2026-06-15T00:00:00Z'))).toBe(isInForce);
});

test('only a positive amount is a limit', () => {
  expect([500, 0, -1, null, undefined].map(limitOf)).toEqual([500, null, null, null, null]);
});
