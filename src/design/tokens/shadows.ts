/*
 * Supplies the shadow styles of cards and the glass card styles of a palette. Shadows are one
 * constant that ignores the theme, while glass cards are built anew on each call from the
 * palette's borders and the darkness.
 */
import type { Palette } from '#/design/palette/palette';
import { elevation, ombreDeCarte, sepColor, sepWidth, shadowAlpha } from '#/design/palette/separators';

// Cards stand apart by their light, so these styles, which cards still spread, draw no shadow and no line.
const SANS_OMBRE = {
  shadowColor: sepColor('#000000'),
  shadowOffset: { width: 0, height: 0 },
  shadowOpacity: shadowAlpha(0.1),
  shadowRadius: 0,
  elevation: elevation(1),
};
/**
 * The four sizes are one and the same object, so a write through one key would show in the others.
 */
const OMBRES = { sm: SANS_OMBRE, md: SANS_OMBRE, lg: SANS_OMBRE, card: SANS_OMBRE };

/**
 * Returns the same object for any palette and darkness, which keeps its identity stable when the
 * theme changes.
 */
export const createShadows = (_colors: Palette, _isDark: boolean) => OMBRES;
export type Shadows = ReturnType<typeof createShadows>;

const VERRE_SOMBRE = [0.4, 0.6, 0.8] as const;

function glass(level: 0 | 1 | 2, border: string, isDark: boolean) {
  // Levels 0, 1 and 2 give radii of 16, 20 and 24.
  const shape = { borderRadius: 16 + level * 4, borderCurve: 'continuous' as const };
  // In light mode the level changes nothing but the radius, and the border colour is not used.
  if (!isDark) return { ...shape, backgroundColor: '#FFFFFF', ...SANS_OMBRE };
  return {
    ...shape,
    backgroundColor: `rgba(11, 18, 32, ${VERRE_SOMBRE[level]})`,
    borderWidth: sepWidth(),
    borderColor: sepColor(border),
  };
}

/**
 * In dark mode a higher level is also more opaque, from 0.4 to 0.8.
 */
export const createGlassCard = ({ glass: borders }: Palette, isDark: boolean) => ({
  low: glass(0, borders.border, isDark),
  medium: glass(1, borders.borderMedium, isDark),
  high: glass(2, borders.borderHover, isDark),
});
export type GlassCard = ReturnType<typeof createGlassCard>;

/** The one card shadow that shows: under grouped rows. */
export const groupedCardElevation = {
  shadowColor: ombreDeCarte('#2D3648'),
  shadowOffset: { width: 0, height: 1 },
  shadowOpacity: 0.06,
  shadowRadius: 3,
  elevation: ombreDeCarte(1),
};
