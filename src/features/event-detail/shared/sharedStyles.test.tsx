import { renderHook } from '@testing-library/react-native';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { useColors } from '#/design/theme/useTheme';
import { createSharedStyles } from './sharedStyles';

test('the hero follows the width in the older look, and has one height in the redesigned one', async () => {
  const { result } = await renderHook(() => ({ colors: useColors(), set: useRefonteV2() }), { wrapper: ThemeProvider });
  const { colors, set } = result.current;
  const heroes = [createSharedStyles(colors), createSharedStyles(colors, set)].map(
    ({ heroContainer }) => heroContainer,
  );
  expect(heroes.map((hero) => ['aspectRatio' in hero, 'height' in hero])).toEqual([
    [true, false],
    [false, true],
  ]);
});
