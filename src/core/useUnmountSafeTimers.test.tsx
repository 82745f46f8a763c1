import { renderHook } from '@testing-library/react-native';
import { useUnmountSafeTimers } from './useUnmountSafeTimers';

test('timers run while their component stands, and stop with it', async () => {
  jest.useFakeTimers();
  const { result, unmount } = await renderHook(useUnmountSafeTimers);
  const timers = result.current;
  const [once, again] = [jest.fn(), jest.fn()];
  timers.safeSetTimeout(once, 250);
  timers.safeSetInterval(again, 100);
  jest.advanceTimersByTime(200);
  await unmount();
  jest.advanceTimersByTime(1000);
  expect([once.mock.calls.length, again.mock.calls.length]).toEqual([0, 2]);
  expect([timers.isMounted(), timers.signal.aborted]).toEqual([false, true]);
  jest.useRealTimers();
});
