import { act, renderHook } from '@testing-library/react-native';
import { setAppPhase } from '#/platform/appState/fake';
import { useMaintenantMinute, useToday } from './useMaintenantMinute';

test('back in front, the time and the day are read anew at once', async () => {
  jest.useFakeTimers({ now: new Date(2026, 5, 1, 23, 59) });
  const { result } = await renderHook(() => [useMaintenantMinute(true), useToday()]);
  expect(result.current).toEqual([Date.now(), new Date(2026, 5, 1).getTime()]);
  await act(async () => {
    setAppPhase('background');
    jest.setSystemTime(new Date(2026, 5, 2, 8));
    setAppPhase('active');
  });
  expect(result.current).toEqual([Date.now(), new Date(2026, 5, 2).getTime()]);
});
