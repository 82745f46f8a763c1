/*
 * Draws a friend's profile before it loads: a cover with the member and three pills over it, then
 * a button, tabs and two posts. The cover is one Skeleton that fills its box, and the shapes above
 * it are plain views without light or busy state. The posts come from the feed's skeleton.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useColors } from '#/design/theme/useTheme';
import { borderRadius, spacing } from '#/design/tokens/spacing';
import { FeedPostCardSkeleton } from './FeedSkeleton';
import { Skeleton } from './Skeleton';

/** On the cover, which already moves, what stands over it keeps still. */
function Still({ style }: { style: StyleProp<ViewStyle> }) {
  // The style passed in comes last and wins over the shared one. That is how the avatar and the
  // pills replace the continuous curve with a circular one.
  const { brand } = useColors();
  return <View style={[styles.still, { backgroundColor: brand.canvasMain }, style]} />;
}

export const FriendProfileSkeleton = () => (
  <View>
    <View style={styles.cover}>
      <Skeleton borderRadius={0} height="100%" style={styles.whole} />
      <View style={styles.member}>
        <Still style={styles.avatar} />
        <View style={styles.names}>
          <Still style={styles.name} />
          <Still style={styles.handle} />
        </View>
      </View>
      <View style={styles.pills}>
        <Still style={styles.pill} />
        <Still style={styles.pill} />
        <Still style={styles.pill} />
      </View>
    </View>
    <View style={styles.body}>
      <Skeleton height={14} width={224} />
      <Skeleton borderRadius={spacing.md} height={48} style={styles.button} />
      <View style={styles.tabs}>
        <Skeleton height={16} width={96} />
        <Skeleton height={16} width={64} />
      </View>
    </View>
    <FeedPostCardSkeleton />
    <FeedPostCardSkeleton />
  </View>
);

/**
 * The height of the cover follows its width: 400 wide gives 300 high. The filling block is
 * absolute, so it takes no room in the column, and flex-end moves the member and the pills to the
 * bottom. It is also rendered first, which keeps it behind them.
 */
const styles = StyleSheet.create({
  still: { opacity: 0.55, borderCurve: 'continuous' },
  cover: { width: '100%', aspectRatio: 4 / 3, justifyContent: 'flex-end', padding: spacing.base },
  whole: StyleSheet.absoluteFill,
  member: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm },
  avatar: { width: 72, height: 72, borderRadius: borderRadius.full, borderCurve: 'circular' },
  names: { gap: spacing.sm },
  name: { width: 144, height: 20, borderRadius: borderRadius.md },
  handle: { width: 120, height: 14, borderRadius: borderRadius.md },
  pills: { flexDirection: 'row', gap: spacing.sm, marginTop: spacing.md },
  pill: { flex: 1, height: 36, borderRadius: borderRadius.full, borderCurve: 'circular' },
  body: { paddingHorizontal: spacing.base, paddingTop: spacing.md },
  button: { marginTop: spacing.base },
  tabs: { flexDirection: 'row', gap: spacing.lg, marginTop: spacing.lg, marginBottom: spacing.base },
});
