import type { Palette } from '#/design/palette/palette';

/** Builds a style sheet once for each palette; a palette belongs to one darkness. */
export function createThemedStyles<T>(factory: (colors: Palette, isDark: boolean) => T) {
  const sheets = new WeakMap<Palette, { sheet: T }>();
  return (colors: Palette, isDark: boolean) => {
    const built = sheets.get(colors) ?? { sheet: factory(colors, isDark) };
    sheets.set(colors, built);
    return built.sheet;
  };
}
