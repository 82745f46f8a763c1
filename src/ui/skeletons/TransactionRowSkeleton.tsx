/*
 * Draws one transaction while it loads: a square with round corners, two lines of text and an
 * amount, on a painted row.
 */
import { StyleSheet, View } from 'react-native';
import { useColors } from '#/design/theme/useTheme';
import { spacing } from '#/design/tokens/spacing';
import { Skeleton } from './Skeleton';

export function TransactionRowSkeleton() {
  const { skeleton } = useColors();
  return (
    <View style={[styles.row, { backgroundColor: skeleton.base }]}>
      <Skeleton borderRadius={spacing.md} height={44} width={44} />
      <View style={styles.lines}>
        <Skeleton height={14} style={styles.title} width="50%" />
        <Skeleton height={12} width="30%" />
      </View>
      <Skeleton height={16} width={70} />
    </View>
  );
}

/**
 * The lines take the width left between the two fixed blocks, so their 50% and 30% count from that
 * rest. The bottom margin keeps rows placed one after another apart.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: spacing.base,
    marginBottom: spacing.sm,
    borderRadius: spacing.md,
    borderCurve: 'continuous',
  },
  lines: { flex: 1, marginLeft: spacing.md },
  title: { marginBottom: spacing.xs },
});
