import { act, renderHook } from '@testing-library/react-native';
import { useChoixDEvenements } from './useChoixDEvenements';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a double tap opens the search, and another one leaves it', async () => {
  const { result } = await renderHook(() => useChoixDEvenements({}));
  for (const opened of [true, false]) {
    // The button of the new header comes to stand under the finger.
    await act(() => (opened ? result.current.ouvrirRecherche() : result.current.fermerRecherche()));
    await act(() => (opened ? result.current.fermerRecherche() : result.current.ouvrirRecherche()));
    expect(result.current.enRecherche).toBe(opened);
    await act(() => jest.advanceTimersByTimeAsync(500));
  }
});
