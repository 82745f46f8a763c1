/*
 * Defines the theme that views read and the hooks that read it. ThemeProvider and the regions
 * build their values with looks, which derives shadows and the glass card from a palette; useTheme
 * returns the nearest value, and most other hooks pick a part of it. Type and text scales depend
 * on darkness alone, so they are built once when the module loads.
 */
import { createContext, useContext, useMemo } from 'react';
import type { ObsidianPalette } from '#/design/palette/obsidian';
import type { Palette } from '#/design/palette/palette';
import { createGlassCard, createShadows, type GlassCard, type Shadows } from '#/design/tokens/shadows';
import { createTextScaleV2, createTypeScale } from '#/design/tokens/typeScale';
import { createThemedStyles } from './createThemedStyles';

export type ThemeMode = 'system' | 'dark' | 'light';

/**
 * A region replaces colors, isDark, paletteV2, shadows and glassCard; the other fields come
 * unchanged from the provider.
 */
export interface ThemeState {
  colors: Palette;
  isDark: boolean;
  mode: ThemeMode;
  setTheme: (mode: ThemeMode) => void;
  toggleTheme: () => void;
  shadows: Shadows;
  glassCard: GlassCard;
  /** False until the stored choice is known: the splash waits for it. */
  themeReady: boolean;
  dsV2: boolean;
  paletteV2: ObsidianPalette;
  contrasteAccru: boolean;
}

/**
 * Null marks the absence of a provider, which useTheme turns into an error and useThemeOptionnel
 * passes on.
 */
export const ThemeContext = createContext<ThemeState | null>(null);

/**
 * Cached by palette identity, so every view under the same palette shares one glass card.
 */
const glassCardOf = createThemedStyles(createGlassCard);

/** What follows from a choice of colours. */
export const looks = (colors: Palette, isDark: boolean, paletteV2: ObsidianPalette) => ({
  colors,
  isDark,
  paletteV2,
  shadows: createShadows(colors, isDark),
  glassCard: glassCardOf(colors, isDark),
});

/** For what may also be drawn outside the provider. */
export const useThemeOptionnel = () => useContext(ThemeContext);

export function useTheme() {
  const theme = useThemeOptionnel();
  if (!theme) throw new Error('useTheme must be used within ThemeProvider');
  return theme;
}

/**
 * Reads the whole context, so the caller renders again on any theme change, even one that leaves
 * colors alone.
 */
export const useColors = () => useTheme().colors;
export const useIsDark = () => useTheme().isDark;

export function useThemeStyles() {
  const { shadows, glassCard } = useTheme();
  // Keeps the same object while both parts are unchanged, so it can serve as a dependency or a
  // prop.
  return useMemo(() => ({ shadows, glassCard }), [shadows, glassCard]);
}

/** One result for dark and one for light, shared by every view. */
function byDarkness<T>(build: (isDark: boolean) => T) {
  // Both results are built up front; a later change of darkness just picks the other one.
  const dark = build(true);
  const light = build(false);
  return (isDark: boolean) => (isDark ? dark : light);
}
const typeScale = byDarkness(createTypeScale);
const textScale = byDarkness(createTextScaleV2);

export const useTypography = () => typeScale(useIsDark());
export const useV2Text = () => textScale(useIsDark());

export const useV2Palette = () => useTheme().paletteV2;

export function useObsidienne() {
  const { paletteV2: v2, isDark } = useTheme();
  // The text scale follows from isDark, so v2 and isDark are enough as dependencies.
  return useMemo(() => ({ v2, type: textScale(isDark), isDark }), [v2, isDark]);
}
