import { Dimensions, StyleSheet } from 'react-native';
import { fontFamily } from '#/design/tokens/fonts';
import { borderRadius, spacing } from '#/design/tokens/spacing';
import { fs } from '#/design/tokens/typeScale';

export const LARGEUR_CARTE_DEFI = Math.min(330, Math.round(Dimensions.get('window').width * 0.84));

export const COTE_IMAGE = 60;

/** The outline of the compact challenge bubble, and of the skeleton that stands for a challenge. */
export const pendingStyles = StyleSheet.create({
  card: {
    width: LARGEUR_CARTE_DEFI,
    maxWidth: '100%',
    borderRadius: borderRadius.lg,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  top: { flexDirection: 'row', gap: spacing.md, padding: spacing.sm },
  head: { flex: 1 },
  title: { fontFamily: fontFamily.semiBold, fontSize: fs(13.5), lineHeight: 18.5, letterSpacing: -0.2, marginTop: 3 },
  rows: { gap: spacing.xs, marginHorizontal: spacing.sm, marginBottom: spacing.sm },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: spacing.sm,
    padding: spacing.sm,
    borderRadius: borderRadius.md,
  },
  toTheEnd: { marginLeft: 'auto' },
  footer: { alignItems: 'center', gap: 2, paddingTop: spacing.sm, paddingBottom: spacing.md },
});
