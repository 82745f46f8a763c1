/*
 * Checks three behaviours of the primitives: how `Material` turns a surface colour into a
 * translucent one, how the header's opacity follows the scroll, and that rapid presses on the demo
 * page are not lost. The last two run on fake timers, because their results depend on animation
 * frames or delays.
 */
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { getAnimatedStyle, makeMutable } from 'react-native-reanimated';
import type { Palette } from '#/design/palette/palette';
import { ThemeProvider } from '#/design/theme/ThemeProvider';
import { ThemeContext, useTheme } from '#/design/theme/useTheme';
import '#/i18n/i18n';
import { BlurHeader } from './BlurHeader';
import { Material } from './Material';
import PrimitivesDemoScreen from './PrimitivesDemoScreen';

/**
 * Replaces a single colour of the real theme, so `Material` is tested through the context it
 * normally reads. It calls `useTheme` itself and therefore needs `ThemeProvider` around it.
 */
function SurFond({ surface }: { surface: string }) {
  const theme = useTheme();
  const colors: Palette = { ...theme.colors, brand: { ...theme.colors.brand, surface } };
  return (
    <ThemeContext value={{ ...theme, colors }}>
      <Material testID="material" variant="thin" />
    </ThemeContext>
  );
}

// Six digits are read in pairs, so 16, 17, 19 become 22, 23, 25. Three digits are doubled first:
// `#abc` is `aabbcc`, or 170, 187, 204. Four or eight digits and non-hexadecimal text come back
// untouched.
test.each([
  ['#161719', 'rgba(22, 23, 25, 0.95)'],
  ['#abc', 'rgba(170, 187, 204, 0.95)'],
  ['#1234', '#1234'],
  ['#11223344', '#11223344'],
  ['rgba(0,0,0,0.5)', 'rgba(0,0,0,0.5)'],
])('a surface of %s is drawn as %s', async (surface, drawn) => {
  await render(<SurFond surface={surface} />, { wrapper: ThemeProvider });
  expect(StyleSheet.flatten(screen.getByTestId('material').props.style).backgroundColor).toBe(drawn);
});

test('the header thickens over the first 60 points', async () => {
  jest.useFakeTimers();
  const scrollY = makeMutable(-40);
  await render(<BlurHeader scrollY={scrollY} />, { wrapper: ThemeProvider });
  const seen: unknown[] = [];
  // Covers overscroll, both ends of the range, its middle and a point beyond it.
  for (const y of [-40, 0, 30, 60, 200]) {
    scrollY.set(y);
    // A shared value reaches the style on a later frame, so time must advance before the opacity
    // is read.
    await act(() => jest.advanceTimersByTime(32));
    seen.push(
      (getAnimatedStyle as unknown as (view: unknown) => { opacity: number })(screen.getByTestId('blur-header-thicker'))
        .opacity,
    );
  }
  expect(seen).toEqual([0, 0, 0.5, 1, 1]);
  jest.useRealTimers();
});

test('quick presses all count', async () => {
  jest.useFakeTimers();
  const user = userEvent.setup({ advanceTimers: jest.advanceTimersByTime });
  await render(<PrimitivesDemoScreen />, { wrapper: ThemeProvider });
  // Ten presses of 137 each make the 1370 expected below; an increment based on an outdated count
  // would fall short.
  for (let i = 0; i < 10; i += 1) await user.press(screen.getByRole('button', { name: 'Increment counter' }));
  await act(() => jest.advanceTimersByTime(1000));
  expect(screen.getByText('1370')).toBeTruthy();
  jest.useRealTimers();
});
