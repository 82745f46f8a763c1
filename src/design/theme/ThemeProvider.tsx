/*
 * Combines the chosen mode, the system scheme and the contrast setting into one theme, handed down
 * through ThemeContext. On mount, hydrate reads the stored mode, and themeReady turns true once
 * that read and the wait for contrast are over. A switch changes the state at once and saves the
 * choice in the background.
 */
import { type ReactNode, useCallback, useEffect, useMemo, useState } from 'react';
import { useColorScheme } from 'react-native';
import { whenIdle } from '#/core/cache/whenIdle';
import { isDsV2Enabled } from '#/design/palette/separators';
import { keyValue } from '#/platform/keyValue';
import { monitoring } from '#/platform/monitoring';
import { selectPalette, selectPaletteV2 } from './selectPalette';
import { contrasteAccruConnu, useContrasteAccru } from './systemSettings';
import { looks, ThemeContext, type ThemeMode, type ThemeState } from './useTheme';

export * from './selectPalette';
export * from './subThemes';

const STORED_MODE = '@zebrolan_theme_mode';
const MODES: readonly string[] = ['system', 'dark', 'light'] satisfies ThemeMode[];

const isMode = (text: string | null): text is ThemeMode => text !== null && MODES.includes(text);

/**
 * A failed read and an unknown text both become null, which leaves the mode at 'system'; this
 * promise does not reject, so a store error cannot keep themeReady false.
 */
const storedMode = () =>
  keyValue.getItem(STORED_MODE).then(
    (text) => (isMode(text) ? text : null),
    () => null,
  );

/** The stored choice is applied as soon as it is read; contrast may take a little longer. */
async function hydrate(apply: (mode: ThemeMode) => void) {
  monitoring.startSpan('storage.theme.hydrate', 'db');
  // Started before the store is read, so that the two waits overlap instead of adding up.
  const contrast = contrasteAccruConnu();
  const mode = await storedMode();
  if (mode) apply(mode);
  await contrast;
  monitoring.endSpan('storage.theme.hydrate');
}

export function ThemeProvider({ children }: { children: ReactNode }) {
  const [mode, setMode] = useState<ThemeMode>('system');
  const [themeReady, setThemeReady] = useState(false);
  const contrasteAccru = useContrasteAccru();
  // A system that reports no scheme counts as dark.
  const systemDark = useColorScheme() !== 'light';
  const isDark = mode === 'system' ? systemDark : mode === 'dark';

  useEffect(() => {
    hydrate(setMode).then(() => setThemeReady(true));
  }, []);

  const setTheme = useCallback((next: ThemeMode) => {
    monitoring.startSpan('theme.switch', 'ui.action');
    setMode(next);
    // If the write fails, the new mode still holds in state until the app is closed.
    keyValue.setItem(STORED_MODE, next).catch(() => {});
    whenIdle().then(() => monitoring.endSpan('theme.switch'));
  }, []);

  // Going back to what the system gives means following it again.
  const toggleTheme = useCallback(() => {
    // With a light system, the first toggle finds both false and sets 'dark'; the next finds true
    // against false and returns to 'system'.
    if (isDark !== systemDark) setTheme('system');
    else setTheme(isDark ? 'light' : 'dark');
  }, [isDark, systemDark, setTheme]);

  const theme = useMemo<ThemeState>(
    () => ({
      ...looks(selectPalette(isDark, contrasteAccru), isDark, selectPaletteV2(isDark, contrasteAccru)),
      mode,
      setTheme,
      toggleTheme,
      themeReady,
      dsV2: isDsV2Enabled(),
      contrasteAccru,
    }),
    [isDark, contrasteAccru, mode, setTheme, toggleTheme, themeReady],
  );
  return <ThemeContext value={theme}>{children}</ThemeContext>;
}
