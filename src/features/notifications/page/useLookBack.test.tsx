import { act, renderHook } from '@testing-library/react-native';
import type { Filtre } from '#/features/notifications/look/families';
import { useLookBack } from './useLookBack';

test('a list stops looking back after three pages without enough rows, until it is asked, or filtered anew', async () => {
  const { result, rerender } = await renderHook(
    ({ filtre, rows, pages }: { filtre: Filtre; rows: number; pages: number }) => useLookBack(filtre, { rows, pages }),
    { initialProps: { filtre: 'toutes', rows: 20, pages: 1 } },
  );
  const stopsAt = async (filtre: Filtre, rows: number, pages: number) => {
    await rerender({ filtre, rows, pages });
    return result.current.hasStopped;
  };
  expect(await stopsAt('toutes', 36, 4)).toBe(false);
  expect([await stopsAt('paris', 2, 4), await stopsAt('paris', 3, 6), await stopsAt('paris', 4, 7)]).toEqual([
    false,
    false,
    true,
  ]);
  await act(async () => result.current.goOn());
  expect([await stopsAt('paris', 4, 9), await stopsAt('paris', 4, 10)]).toEqual([false, true]);
  expect(await stopsAt('social', 1, 10)).toBe(false);
});
