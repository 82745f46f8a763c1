/*
 * Draws a feed of three posts before the real ones arrive. The single post is exported apart from
 * the feed because the friend profile shows it too. It paints no background of its own: the feed
 * wraps each post in a ground taken from the theme.
 */
import { StyleSheet, View } from 'react-native';
import { useTheme } from '#/design/theme/useTheme';
import { borderRadius, spacing } from '#/design/tokens/spacing';
import { Skeleton } from './Skeleton';

/**
 * The column takes the width the avatar leaves, so its percentages count from that rest and not
 * from the whole post. A radius of 18 on a side of 36 makes the avatar round.
 */
export const FeedPostCardSkeleton = () => (
  <View style={styles.post}>
    <Skeleton borderRadius={18} height={36} style={styles.avatar} width={36} />
    <View style={styles.column}>
      <View style={styles.header}>
        <Skeleton height={14} width={110} />
        <Skeleton height={12} width={40} />
        <View style={styles.gap} />
        <Skeleton borderRadius={2} height={16} width={4} />
      </View>
      <Skeleton height={14} style={styles.firstLine} width="95%" />
      <Skeleton height={14} style={styles.lastLine} width="70%" />
      <View style={styles.media}>
        <Skeleton borderRadius={0} height={280} />
        <View style={styles.caption}>
          <Skeleton height={12} width="75%" />
        </View>
        <Skeleton borderRadius={6} height={24} style={styles.chip} width={120} />
      </View>
      <View style={styles.actions}>
        <Skeleton height={16} width={44} />
        <Skeleton height={16} width={44} />
        <Skeleton height={16} width={44} />
        <Skeleton height={20} width={20} />
      </View>
    </View>
  </View>
);

export function FeedSkeleton() {
  const { colors, isDark } = useTheme();
  // Dark and light take their ground from different brand colours, so a change to one of the two
  // leaves the other theme as it was.
  const ground = { backgroundColor: isDark ? colors.brand.canvasMain : colors.brand.surface };
  return (
    <View style={styles.posts}>
      <View style={ground}>
        <FeedPostCardSkeleton />
      </View>
      <View style={ground}>
        <FeedPostCardSkeleton />
      </View>
      <View style={ground}>
        <FeedPostCardSkeleton />
      </View>
    </View>
  );
}

/**
 * The empty gap grows and pushes the narrow block to the right end of the header. The media clips
 * what it holds: its first block is square, with radius 0, and gets its round corners only from
 * that clipping.
 */
const styles = StyleSheet.create({
  posts: { gap: spacing.md },
  post: { flexDirection: 'row', padding: spacing.base },
  avatar: { marginRight: spacing.md },
  column: { flex: 1 },
  header: { flexDirection: 'row', alignItems: 'center', gap: spacing.sm, marginBottom: spacing.sm },
  gap: { flex: 1 },
  firstLine: { marginBottom: spacing.sm },
  lastLine: { marginBottom: spacing.md },
  media: { marginBottom: spacing.sm, borderRadius: borderRadius.md, borderCurve: 'continuous', overflow: 'hidden' },
  caption: { paddingHorizontal: spacing.md, paddingTop: spacing.sm },
  chip: { marginHorizontal: spacing.md, marginVertical: spacing.sm },
  actions: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    height: 40,
    paddingTop: spacing.sm,
  },
});
