import { act, renderHook } from '@testing-library/react-native';
import { keyValue } from '#/platform/keyValue';
import { useRestored } from './useRestored';

test('the app starts with its language and what was saved, or without them when the store never answers', async () => {
  jest.useFakeTimers();
  const { result } = await renderHook(useRestored);
  expect(result.current.restored).toBe(false);
  await act(async () => result.current.markRestored());
  expect(result.current.restored).toBe(true);

  jest.spyOn(keyValue, 'getItem').mockReturnValue(new Promise(() => {}));
  const silent = await renderHook(useRestored);
  await act(async () => silent.result.current.markRestored());
  expect(silent.result.current.restored).toBe(false);
  await act(() => jest.advanceTimersByTimeAsync(2500));
  expect(silent.result.current.restored).toBe(true);
});
