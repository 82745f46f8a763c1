import { StyleSheet, View } from 'react-native';
import { useColors } from '#/design/theme/useTheme';
import { borderRadius, spacing } from '#/design/tokens/spacing';
import { Skeleton } from './Skeleton';

export function BetCardSkeleton() {
  const { brand } = useColors();
  return (
    <View style={[styles.card, { backgroundColor: brand.surface }]}>
      <View style={styles.head}>
        <Skeleton borderRadius={borderRadius.md} height={40} width={40} />
        <View style={styles.titles}>
          <Skeleton height={15} width="70%" />
          <Skeleton height={15} width="40%" />
        </View>
      </View>
      <View style={styles.outcome}>
        <View style={styles.side}>
          <Skeleton borderRadius={borderRadius.sm} height={32} width={32} />
          <Skeleton height={14} width="45%" />
        </View>
        <Skeleton borderRadius={borderRadius.md} height={20} width={64} />
      </View>
      <View style={styles.details}>
        <View style={styles.detail}>
          <Skeleton height={14} width={48} />
          <View style={styles.amounts}>
            <Skeleton borderRadius={borderRadius.md} height={20} width={70} />
            <Skeleton height={14} width={60} />
          </View>
        </View>
        <View style={styles.detail}>
          <Skeleton height={14} width={40} />
          <Skeleton height={14} width={70} />
        </View>
        <View style={styles.detail}>
          <Skeleton height={14} width={90} />
          <Skeleton height={14} width={80} />
        </View>
      </View>
    </View>
  );
}

const ends = { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' } as const;

const styles = StyleSheet.create({
  card: {
    marginHorizontal: spacing.sm,
    marginBottom: spacing.md,
    padding: spacing.base,
    borderRadius: borderRadius.lg,
    borderCurve: 'continuous',
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: spacing.base },
  titles: { flex: 1, gap: spacing.xs },
  outcome: { ...ends, gap: spacing.sm, marginTop: spacing.md },
  // Takes the free width: the second block is a share of it.
  side: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  details: { gap: spacing.sm, marginTop: spacing.md },
  detail: ends,
  amounts: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: spacing.sm },
});
