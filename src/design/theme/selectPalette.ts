/*
 * Maps darkness and contrast to shared palette constants: equal arguments give the same object,
 * which the memoised theme and the style sheets cached by palette identity rely on.
 */
import {
  obsidienneDark,
  obsidienneDarkContraste,
  obsidienneLight,
  obsidienneLightContraste,
} from '#/design/palette/obsidian';
import { v2ColorsDark, v2ColorsDarkContraste, v2ColorsLight, v2ColorsLightContraste } from '#/design/palette/shapes';

export function selectPalette(dark: boolean, contrast = false) {
  if (contrast) return dark ? v2ColorsDarkContraste : v2ColorsLightContraste;
  return dark ? v2ColorsDark : v2ColorsLight;
}

export function selectPaletteV2(dark: boolean, contrast = false) {
  if (contrast) return dark ? obsidienneDarkContraste : obsidienneLightContraste;
  return dark ? obsidienneDark : obsidienneLight;
}
