import { StyleSheet } from 'react-native';
import { fontFamily } from '#/design/tokens/fonts';
import { borderRadius, spacing } from '#/design/tokens/spacing';
import { fs } from '#/design/tokens/typeScale';

const CITATION_PADDING = spacing.sm;
const CITATION_RAYON = borderRadius.md;
const CITATION_VIGNETTE = 36;
const CITATION_VIGNETTE_RAYON = CITATION_RAYON - CITATION_PADDING;

const vignette = {
  width: CITATION_VIGNETTE,
  height: CITATION_VIGNETTE,
  borderRadius: CITATION_VIGNETTE_RAYON,
  borderCurve: 'continuous',
  flexShrink: 0,
} as const;

const ligne = { fontSize: fs(12.5), lineHeight: 17, letterSpacing: -0.1 };

/** The box of a quote at the top of a bubble. */
export const citationStyles = StyleSheet.create({
  container: {
    flexDirection: 'row',
    alignSelf: 'stretch',
    minWidth: 240,
    marginBottom: spacing.xs,
    borderRadius: CITATION_RAYON,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  bar: { width: 2, minHeight: 36, flexShrink: 0 },
  rangee: {
    flex: 1,
    minWidth: 0,
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    padding: CITATION_PADDING,
  },
  vignette,
  vignettePortrait: { ...vignette, height: 48, overflow: 'hidden' },
  contenu: { flex: 1, minWidth: 0, gap: 2 },
  titre: { ...ligne, fontFamily: fontFamily.semiBold, flexShrink: 1 },
  ligne,
  appuyee: { opacity: 0.7 },
});
