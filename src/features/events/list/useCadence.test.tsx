import { act, renderHook } from '@testing-library/react-native';
import { useCadence } from './useCadence';

const otherList = (before: readonly string[], now: readonly string[]) => before[0] !== now[0];

test('a burst of odds is shown a few times a second, another list at once', async () => {
  jest.useFakeTimers();
  const shown: string[] = [];
  const { rerender } = await renderHook(
    ({ value }: { value: string[] }) => {
      const seen = useCadence(value, otherList).join('');
      if (shown.at(-1) !== seen) shown.push(seen);
    },
    { initialProps: { value: ['a', '0'] } },
  );
  for (let odds = 1; odds <= 9; odds++) await rerender({ value: ['a', String(odds)] });
  expect(shown).toEqual(['a0', 'a1']);
  await act(() => jest.advanceTimersByTimeAsync(300));
  expect(shown).toEqual(['a0', 'a1', 'a9']);
  await rerender({ value: ['b', '0'] });
  expect(shown.at(-1)).toBe('b0');
});

test('a burst that outlasts several pauses is shown to its end', async () => {
  jest.useFakeTimers();
  const { result, rerender } = await renderHook((valeur: number) => useCadence(valeur, () => false), {
    initialProps: 0,
  });
  for (let valeur = 1; valeur <= 10; valeur++) {
    await rerender(valeur);
    await act(() => jest.advanceTimersByTime(100));
  }
  await act(() => jest.advanceTimersByTime(250));
  expect(result.current).toBe(10);
});
