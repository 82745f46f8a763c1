/*
 * Draws the top of a profile while it loads: a round picture, two centred lines and three figures
 * in a row. The radius of 50 is half the side of 100.
 */
import { StyleSheet, View } from 'react-native';
import { spacing } from '#/design/tokens/spacing';
import { Skeleton } from './Skeleton';

export const ProfileHeaderSkeleton = () => (
  <View style={styles.header}>
    <Skeleton borderRadius={50} height={100} width={100} />
    <Skeleton height={24} style={styles.name} width={150} />
    <Skeleton height={16} style={styles.line} width={100} />
    <View style={styles.figures}>
      <Skeleton borderRadius={spacing.sm} height={40} width={80} />
      <Skeleton borderRadius={spacing.sm} height={40} width={80} />
      <Skeleton borderRadius={spacing.sm} height={40} width={80} />
    </View>
  </View>
);

/**
 * Centring makes the row of figures only as wide as its content, so the gap sets the distance
 * between them.
 */
const styles = StyleSheet.create({
  header: { alignItems: 'center', paddingVertical: spacing.lg },
  name: { marginTop: spacing.base },
  line: { marginTop: spacing.sm },
  figures: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: spacing.md,
    marginTop: spacing.base,
  },
});
