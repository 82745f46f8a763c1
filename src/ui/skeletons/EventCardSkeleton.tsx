/*
 * Draws the shape of an event card while it loads: two lines of text, then two blocks side by
 * side. The card itself only lays out and paints; each Skeleton brings its own moving light and
 * busy state.
 */
import { StyleSheet, View } from 'react-native';
import { useColors } from '#/design/theme/useTheme';
import { spacing } from '#/design/tokens/spacing';
import { Skeleton } from './Skeleton';

export function EventCardSkeleton() {
  const { skeleton } = useColors();
  return (
    <View style={[styles.card, { backgroundColor: skeleton.base }]}>
      <Skeleton height={18} style={styles.title} width="70%" />
      <Skeleton height={14} style={styles.meta} width="50%" />
      <View style={styles.outcomes}>
        <Skeleton borderRadius={spacing.base} height={32} width={80} />
        <Skeleton borderRadius={spacing.base} height={32} width={80} />
      </View>
    </View>
  );
}

/**
 * The bottom margin belongs to the card, so cards placed one after another keep their distance
 * without a gap on the parent.
 */
const styles = StyleSheet.create({
  card: {
    padding: spacing.base,
    marginBottom: spacing.md,
    borderRadius: spacing.base,
    borderCurve: 'continuous',
  },
  title: { marginBottom: spacing.sm },
  meta: { marginBottom: spacing.md },
  outcomes: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: spacing.md },
});
