import { TEST_IDS } from './testIds';

test('every identifier names one thing', () => {
  const all = Object.values(TEST_IDS).flatMap((group): string[] => Object.values(group));
  expect(new Set(all).size).toBe(all.length);
});
