import { act, renderHook } from '@testing-library/react-native';
import { useEtatDistant } from './useEtatDistant';

const WAITING = { chargement: true, enErreur: false, aDesDonnees: false };

test('a read becomes slow, is given up, starts afresh after an error and is ready whenever data comes', async () => {
  jest.useFakeTimers();
  const { result, rerender } = await renderHook(useEtatDistant, { initialProps: WAITING });
  const after = async (ms: number) => {
    await act(async () => void jest.advanceTimersByTime(ms));
    return result.current;
  };
  expect([await after(7999), await after(1), await after(21_999), await after(1)]).toEqual([
    'chargement',
    'lente',
    'lente',
    'panne',
  ]);
  await rerender({ ...WAITING, chargement: false, enErreur: true });
  expect(result.current).toBe('panne');
  await rerender(WAITING);
  expect(result.current).toBe('chargement');
  await rerender({ ...WAITING, enErreur: true, aDesDonnees: true });
  expect(await after(60_000)).toBe('pret');
  jest.useRealTimers();
});
