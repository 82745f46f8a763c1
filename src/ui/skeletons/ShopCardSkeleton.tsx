/*
 * Draws a shop card while it loads: a picture 120 high from edge to edge, then two lines of text
 * inside a padding.
 */
import { StyleSheet, View } from 'react-native';
import { useColors } from '#/design/theme/useTheme';
import { spacing } from '#/design/tokens/spacing';
import { Skeleton } from './Skeleton';

export function ShopCardSkeleton() {
  const { skeleton } = useColors();
  return (
    <View style={[styles.card, { backgroundColor: skeleton.base }]}>
      <Skeleton borderRadius={0} height={120} />
      <View style={styles.texts}>
        <Skeleton height={14} style={styles.name} width="70%" />
        <Skeleton height={12} width="40%" />
      </View>
    </View>
  );
}

/**
 * The clipping rounds the upper corners of the picture, whose own radius is 0. With flex 1, cards
 * in a row share its width.
 */
const styles = StyleSheet.create({
  card: { flex: 1, borderRadius: spacing.base, borderCurve: 'continuous', overflow: 'hidden' },
  texts: { padding: spacing.md },
  name: { marginBottom: spacing.sm },
});
