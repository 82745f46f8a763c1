// Last, so that what the lines above load never waits for this module.
export { motion } from '#/design/motion/motion';
export { darkColors, lightColors } from '#/design/palette/classic';
export { createGlassCard, createShadows, groupedCardElevation } from './shadows';
export { borderRadius, spacing as spacingScale } from './spacing';
export {
  bodyBoldFont,
  bodyFont,
  captionBoldFont,
  captionFont,
  captionSpacing,
  createTypeScale,
  fontFamily,
  fontWeight as themeFont,
} from './typography';
export { useScreenReader } from './useScreenReader';
