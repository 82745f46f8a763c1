import { obsidienneDark } from '#/design/palette/obsidian';
import type { ThemeState } from '#/design/theme/useTheme';

/** On the app's surfaces, or over a photo. */
export type VarianteAudio = 'surface' | 'photo';

type Colors = ThemeState['colors'];

export const white = (opacity: number) => `rgba(255,255,255,${opacity})`;
const { accent, onPhoto, semantic } = obsidienneDark;

export function encresDe(colors: Colors, isDark: boolean, variante: VarianteAudio) {
  if (variante === 'photo') {
    return {
      fond: white(0.1),
      texte: onPhoto.text,
      nonLu: white(0.35),
      // The accent is darker than what hasn't been played yet.
      lu: onPhoto.text,
      disque: accent.fill,
      surDisque: accent.onFill,
    };
  }
  return {
    fond: colors.surfaces.inset,
    texte: colors.text.main,
    nonLu: isDark ? white(0.22) : 'rgba(12,13,15,0.18)',
    lu: colors.brand.accent,
    disque: colors.role.accentFill,
    surDisque: colors.role.onAccentFill,
  };
}

export function bannerInks({ surfaces, status, text, brand }: Colors, variante: VarianteAudio) {
  if (variante === 'photo') {
    return {
      card: white(0.1),
      dot: semantic.loss,
      time: onPhoto.text,
      quiet: white(0.62),
      bars: [white(0.22), white(0.55), accent.fill],
      cancel: '#FF8A97',
    } as const;
  }
  return {
    card: surfaces.inset,
    dot: status.error,
    time: text.main,
    quiet: text.tertiary,
    bars: [brand.elevated, text.tertiary, brand.accent],
    cancel: status.error,
  } as const;
}
