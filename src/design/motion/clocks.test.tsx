/*
 * Runs the animation hooks on fake timers and fake platform settings, to check when a clock
 * exists, when it is replaced and where it resumes. The waits are chosen around the start delay,
 * which ends between 440 and 460 ms.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { Animated } from 'react-native';
import { setSystemSetting } from '#/platform/accessibility/fake';
import { setAppPhase } from '#/platform/appState/fake';
import { useHorlogeAuPremierPlan, useHorlogeNative, useProgressionNative } from './clocks';
import { lineaire } from './curves';

beforeEach(() => jest.useFakeTimers());
// The settings are shared by all tests: one left in the background would keep the next test's
// clocks from starting.
afterEach(async () => {
  await act(() => {
    setSystemSetting('reduceMotion', false);
    setAppPhase('active');
  });
});

const wait = (ms: number) => act(() => jest.advanceTimersByTime(ms));
/**
 * `__getValue` is missing from the public types, hence the cast. A null clock reads as undefined.
 */
const read = (value: Animated.Value | null) => (value as unknown as { __getValue(): number } | null)?.__getValue();

test('a decoration starts a moment after it can be seen, stops while the app is away and starts anew', async () => {
  const { result } = await renderHook(() => useHorlogeNative(1000));
  await wait(440);
  expect(result.current).toBeNull();
  await wait(20);
  const first = result.current;
  await act(() => setAppPhase('background'));
  expect(result.current).toBeNull();
  await act(() => setAppPhase('active'));
  // The whole delay is served again after a return, and a new clock replaces the old one.
  await wait(440);
  expect(result.current).toBeNull();
  await wait(20);
  expect(result.current).not.toBeNull();
  expect(result.current).not.toBe(first);
});

test('a new key gives a new clock without a wait', async () => {
  const { result, rerender } = await renderHook((cle: string) => useHorlogeNative(1000, { cle }), {
    initialProps: 'a',
  });
  await wait(800);
  const first = result.current;
  // Only a change in visibility or readiness disarms the delay; a change of key doesn't, so the
  // new clock is there at once.
  await rerender('b');
  expect(result.current).not.toBeNull();
  expect(result.current).not.toBe(first);
});

test('with less motion nothing turns and every reveal is done', async () => {
  // Set before the render, so that the reveal is created at 1 and can be read without any wait.
  setSystemSetting('reduceMotion', true);
  const { result } = await renderHook(() => ({
    native: useHorlogeNative(1000),
    shared: useHorlogeAuPremierPlan(1000),
    progress: useProgressionNative(200, 1000, lineaire),
  }));
  expect(read(result.current.progress)).toBe(1);
  await wait(1000);
  expect(result.current.native).toBeNull();
  expect(result.current.shared.get()).toBe(0);
});

test('a clock on the UI thread goes on from where it stopped', async () => {
  const { result } = await renderHook(() => useHorlogeAuPremierPlan(1000));
  await wait(300);
  await act(() => setAppPhase('background'));
  const stopped = result.current.get();
  expect(stopped).toBeGreaterThan(0.2);
  await wait(5000);
  expect(result.current.get()).toBe(stopped);
  await act(() => setAppPhase('active'));
  await wait(100);
  // Had the clock restarted from 0, 100 ms of a 1000 ms turn would leave it near 0.1, below where
  // it stopped. Resumed, it gains about 0.1, within the 0.2 allowed.
  expect(result.current.get()).toBeGreaterThan(stopped);
  expect(result.current.get()).toBeLessThan(stopped + 0.2);
});
