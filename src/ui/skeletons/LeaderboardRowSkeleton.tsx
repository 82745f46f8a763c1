/*
 * Draws one row of a leaderboard while it loads: rank, avatar, name with a small block beside it,
 * and a figure at the right end.
 */
import { StyleSheet, View } from 'react-native';
import { borderRadius, spacing } from '#/design/tokens/spacing';
import { Skeleton } from './Skeleton';

export const LeaderboardRowSkeleton = () => (
  <View style={styles.row}>
    <View style={styles.rank}>
      <Skeleton borderRadius={borderRadius.sm} height={16} width={16} />
    </View>
    <View style={styles.avatar}>
      <Skeleton borderRadius={borderRadius.lg} height={36} width={36} />
    </View>
    <View style={styles.name}>
      <Skeleton height={14} width="45%" />
      <Skeleton borderRadius={borderRadius.sm} height={16} width={28} />
    </View>
    <Skeleton height={15} width={70} />
  </View>
);

/**
 * Rank and avatar sit in boxes of fixed width, 32 and 44, so names start at the same place in each
 * row. The name takes the rest.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: spacing.base, paddingHorizontal: spacing.lg },
  rank: { width: 32, alignItems: 'center' },
  avatar: { width: 44, marginRight: spacing.md },
  name: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: spacing.xs },
});
