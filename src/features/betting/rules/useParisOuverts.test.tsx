import { act, renderHook } from '@testing-library/react-native';
import type { Event } from '#/features/events/event';
import { setAppPhase } from '#/platform/appState/fake';
import { useParisOuverts } from './useParisOuverts';

const DAY = 86_400_000;
const closingIn = (ms: number): Event => ({
  id: 'e1',
  title: 'Finale',
  status: 'OPEN',
  closesAt: new Date(Date.now() + ms).toISOString(),
});

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test.each([60_000, 40 * DAY])('bets close by themselves after %p ms', async (delay) => {
  const { result } = await renderHook(useParisOuverts, { initialProps: closingIn(delay) });
  await act(() => jest.advanceTimersByTimeAsync(delay - 1));
  expect(result.current).toBe(true);
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(result.current).toBe(false);
});

test('a deadline that passed while the app was away counts as soon as it is back', async () => {
  const { result, rerender } = await renderHook(useParisOuverts, { initialProps: closingIn(60_000) });
  jest.setSystemTime(Date.now() + 61_000);
  expect(result.current).toBe(true);
  await act(() => setAppPhase('active'));
  expect(result.current).toBe(false);
  await rerender(closingIn(60_000));
  expect(result.current).toBe(true);
});
