import { StyleSheet } from 'react-native';
import { NAV_BAR_METRICS } from '#/design/palette/navBar';
import type { Palette } from '#/design/palette/palette';
import { createThemedStyles } from '#/design/theme/createThemedStyles';
import { borderRadius, spacing } from '#/design/tokens/spacing';
import { fontFamily, TAILLE_MIN_V2 } from '#/design/tokens/typography';

const { margeLaterale, retraitPastille, rowHeight } = NAV_BAR_METRICS;

/** Set a little closer: the longest name then fits a fifth of the narrowest phone, also where text can't shrink. */
const LABEL = { marginTop: 2, fontSize: 11, lineHeight: 13, letterSpacing: -0.3 };

export const createStyles = ({ tabBar }: Palette) =>
  StyleSheet.create({
    bar: {
      position: 'absolute',
      left: margeLaterale,
      right: margeLaterale,
      paddingHorizontal: retraitPastille,
      borderRadius: borderRadius.full,
      backgroundColor: tabBar.surface,
      ...(tabBar.ombre && {
        shadowColor: tabBar.ombre,
        shadowOpacity: 0.08,
        shadowRadius: 10,
        shadowOffset: { width: 0, height: 3 },
        elevation: 4,
      }),
    },
    pill: {
      position: 'absolute',
      top: retraitPastille,
      left: retraitPastille,
      height: rowHeight - 2 * retraitPastille,
      borderRadius: borderRadius.full,
      backgroundColor: tabBar.pill,
    },
    row: { flexDirection: 'row', height: rowHeight },
    tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
    badge: {
      position: 'absolute',
      top: -4,
      right: -8,
      minWidth: 18,
      height: 18,
      borderRadius: borderRadius.sm,
      borderCurve: 'continuous',
      alignItems: 'center',
      justifyContent: 'center',
      paddingHorizontal: spacing.xs,
      backgroundColor: tabBar.badge,
    },
    badgeText: {
      fontFamily: fontFamily.semiBold,
      fontSize: TAILLE_MIN_V2,
      lineHeight: TAILLE_MIN_V2 + 4,
      color: tabBar.onBadge,
      fontVariant: ['tabular-nums'],
    },
    label: { ...LABEL, fontFamily: fontFamily.medium },
    labelNarrow: { fontSize: 10 },
    labelActive: { ...LABEL, fontFamily: fontFamily.semiBold },
  });

export type BarStyles = ReturnType<typeof createStyles>;

export const barStyles = createThemedStyles(createStyles);
