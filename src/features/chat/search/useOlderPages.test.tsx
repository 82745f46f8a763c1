import { renderHook } from '@testing-library/react-native';
import { useOlderPages } from './useOlderPages';

test('a search that finds nothing goes nine pages back, and further only when asked', async () => {
  const charger = jest.fn();
  const { result, rerender } = await renderHook(
    (enCours: boolean) => useOlderPages({ reste: true, enCours, charger }, true, 50),
    { initialProps: false },
  );
  async function letPagesCome() {
    for (let page = 0; page < 12; page++) {
      await rerender(true);
      await rerender(false);
    }
  }
  await letPagesCome();
  expect(charger).toHaveBeenCalledTimes(9);
  result.current();
  await letPagesCome();
  expect(charger).toHaveBeenCalledTimes(19);
});
