import { act, render, screen } from '@testing-library/react-native';
import { GardeDArrivee } from './GardeDArrivee';

beforeEach(() => jest.useFakeTimers());

/** How long it stays, in tenths of a second. */
async function time(show: () => Promise<unknown>) {
  await show();
  const since = performance.now();
  while (screen.queryByTestId('garde-d-arrivee')) await act(() => jest.advanceTimersByTimeAsync(16));
  return Math.round((performance.now() - since) / 100);
}

test('it covers what has come for over half a second, and what slides in until that has stood for a moment', async () => {
  const { rerender } = await render(<GardeDArrivee page={undefined} />);
  const slide = (ms: number) => {
    const end = performance.now() + ms;
    return () => performance.now() < end;
  };
  const comes = (page: string, monte?: () => boolean) =>
    time(() => rerender(<GardeDArrivee monte={monte} page={page} />));
  expect(await comes('a step')).toBe(6);
  expect(await comes('a sheet', slide(210))).toBe(6);
  expect(await comes('a slow sheet', slide(600))).toBe(9);
});
