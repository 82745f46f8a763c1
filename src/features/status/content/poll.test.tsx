import { renderHook } from '@testing-library/react-native';
import '#/i18n/i18n';
import { useEnteteDeSondage } from './poll';

test.each([
  ['OPEN', true],
  ['CLOSED', false],
] as const)('a poll on an event that is %s counts down: %s', async (status, counts) => {
  const closesAt = new Date(Date.now() + 7_200_000).toISOString();
  const { result } = await renderHook(() => useEnteteDeSondage({ id: 'e', title: 'Finale', status, closesAt }));
  expect(result.current.echeance !== null).toBe(counts);
});
