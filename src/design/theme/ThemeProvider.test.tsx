/*
 * Checks what a view reads under ThemeProvider: the stored mode against the system scheme,
 * switching, high contrast, and the regions that recolour part of the tree. The tests go through
 * show, which mounts one hook reading the theme and both redesigned sets, then waits for the
 * stored mode to be applied. The scheme, the store and the system settings are fakes shared by the
 * tests, so they are reset around each one.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { obsidienneDarkContraste } from '#/design/palette/obsidian';
import {
  v2ColorsDark,
  v2ColorsDarkContraste,
  v2ColorsDarkMur,
  v2ColorsLight,
  v2ColorsLightAccueil,
} from '#/design/palette/shapes';
import { CLAIR_V2, SOMBRE, SOMBRE_V2, SOMBRE_V2_CONTRASTE } from '#/design/tokens/colors';
import { setSystemSetting } from '#/platform/accessibility/fake';
import { failing, stored } from '#/platform/keyValue/fake';
import { createThemedStyles } from './createThemedStyles';
import { ModeRefonte, useRefonte, useRefonteV2 } from './ModeRefonte';
import { ForcedDarkTheme, ThemeFondBlanc, ThemeFondGris, ThemeProvider, ThemeStandard } from './ThemeProvider';
import { useObsidienne, useTheme } from './useTheme';

/**
 * Jest lifts the mock below above the imports and accepts an outside variable there because its
 * name starts with "mock". The mocked hook reads it at each call, so a test can set it just before
 * rendering.
 */
let mockScheme: 'light' | 'dark' | null = null;
jest.mock('react-native/Libraries/Utilities/useColorScheme', () => ({ __esModule: true, default: () => mockScheme }));

/**
 * Repeats the provider's own key, which is not exported; the two must stay equal or the stored
 * cases read nothing.
 */
const MODE = '@zebrolan_theme_mode';
const read = () => ({ ...useTheme(), refonte: useRefonte(), v2: useRefonteV2(), obsidienne: useObsidienne() });

/** What a view reads under the theme, with the regions that enclose it. */
async function show(regions: (children: ReactNode) => ReactNode = (children) => children) {
  const wrapper = ({ children }: { children: ReactNode }) => <ThemeProvider>{regions(children)}</ThemeProvider>;
  const { result, rerender } = await renderHook(read, { wrapper });
  // An empty act lets the promises of hydrate settle, so that the stored mode and themeReady are
  // in place before a test looks.
  await act(async () => {});
  return { view: result, redraw: () => rerender({}) };
}

beforeEach(() => {
  stored.clear();
  mockScheme = null;
});
// The setting lives in the fake and not in the view, so it would carry over to the next test.
afterEach(() => act(() => setSystemSetting('highTextContrast', false)));

// No scheme at all gives dark, a stored mode beats the system, and 'Dark' with a capital is not a
// known mode, so the light system wins.
test.each([
  [null, null, v2ColorsDark],
  [null, 'light', v2ColorsLight],
  ['light', 'dark', v2ColorsLight],
  ['Dark', 'light', v2ColorsLight],
] as const)('stored %s under a system of %s', async (mode, scheme, colors) => {
  if (mode) stored.set(MODE, mode);
  mockScheme = scheme;
  const { view } = await show();
  expect([view.current.colors, view.current.themeReady]).toEqual([colors, true]);
});

test('a store that fails leaves the system in charge', async () => {
  failing.next('getItem');
  const { view } = await show();
  expect([view.current.mode, view.current.themeReady]).toEqual(['system', true]);
});

// The second switch must store 'system' and not 'light', so that the app follows the system again.
test('switching goes between the system and its opposite', async () => {
  mockScheme = 'light';
  const { view } = await show();
  await act(() => view.current.toggleTheme());
  expect([view.current.isDark, stored.get(MODE)]).toEqual([true, 'dark']);
  await act(() => view.current.toggleTheme());
  expect([view.current.isDark, stored.get(MODE)]).toEqual([false, 'system']);
});

test('high contrast changes every set while the app runs', async () => {
  const { view } = await show();
  await act(() => setSystemSetting('highTextContrast', true));
  expect(view.current).toMatchObject({ colors: v2ColorsDarkContraste, paletteV2: obsidienneDarkContraste });
  // The V2 set has a contrast variant; useRefonte has none and stays on SOMBRE.
  expect([view.current.v2, view.current.refonte]).toEqual([SOMBRE_V2_CONTRASTE, SOMBRE]);
});

// Compared by identity: obsidienne comes from a memo in its hook, glassCard from the cache kept by
// palette.
test('views keep what they read until the theme changes', async () => {
  const { view, redraw } = await show();
  const { obsidienne, glassCard } = view.current;
  await redraw();
  expect(view.current.obsidienne).toBe(obsidienne);
  expect(view.current.glassCard).toBe(glassCard);
});

// Each row gives the system scheme, the regions around the view, then the palette and V2 set
// expected. In the last row ModeRefonte changes the V2 set alone, while colors stays that of the
// dark panel.
test.each([
  ['forced dark', 'light', (c: ReactNode) => <ForcedDarkTheme>{c}</ForcedDarkTheme>, v2ColorsDark, SOMBRE_V2],
  [
    'white page by day',
    'light',
    (c: ReactNode) => <ThemeFondBlanc>{c}</ThemeFondBlanc>,
    v2ColorsLightAccueil,
    CLAIR_V2,
  ],
  ['white page by night', 'dark', (c: ReactNode) => <ThemeFondBlanc>{c}</ThemeFondBlanc>, v2ColorsDark, SOMBRE_V2],
  ['wall by day', 'light', (c: ReactNode) => <ThemeFondGris region="mur">{c}</ThemeFondGris>, v2ColorsLight, CLAIR_V2],
  [
    'wall by night',
    'dark',
    (c: ReactNode) => <ThemeFondGris region="mur">{c}</ThemeFondGris>,
    v2ColorsDarkMur,
    SOMBRE_V2,
  ],
  [
    'standard on a wall',
    'dark',
    (c: ReactNode) => (
      <ThemeFondGris region="mur">
        <ThemeStandard>{c}</ThemeStandard>
      </ThemeFondGris>
    ),
    v2ColorsDark,
    SOMBRE_V2,
  ],
  [
    'light mode in a dark panel',
    'light',
    (c: ReactNode) => (
      <ForcedDarkTheme>
        <ModeRefonte mode="clair">{c}</ModeRefonte>
      </ForcedDarkTheme>
    ),
    v2ColorsDark,
    CLAIR_V2,
  ],
] as const)('region: %s', async (_name, scheme, regions, colors, v2) => {
  mockScheme = scheme;
  const { view } = await show(regions);
  expect(view.current.colors).toBe(colors);
  expect(view.current.v2).toBe(v2);
  // Regions replace colours and darkness but leave the member's mode as it was.
  expect(view.current.mode).toBe('system');
});

test('a style sheet is built once for each palette', () => {
  const factory = jest.fn(() => ({}));
  const sheet = createThemedStyles(factory);
  // The second call finds the sheet by its palette and ignores the differing isDark, so the
  // factory runs once.
  expect(sheet(v2ColorsDark, true)).toBe(sheet(v2ColorsDark, false));
  expect(factory).toHaveBeenCalledTimes(1);
  expect(sheet(v2ColorsLight, false)).not.toBe(sheet(v2ColorsDark, true));
});

test('the theme is read under its provider only', async () => {
  // React reports the error thrown during rendering on the console, which would clutter the test
  // output.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  await expect(renderHook(useTheme)).rejects.toThrow('useTheme must be used within ThemeProvider');
});
