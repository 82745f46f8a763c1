/*
 * Draws a header over two stacked grounds: a thin one that is constantly there and a second one
 * that fades in with the scroll. `Material` paints its variants alike, so the thickening comes
 * from the overlap and not from the variant names: two layers at 95% let 0.05 × 0.05 = 0.25%
 * through.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';
import Animated, { Extrapolation, interpolate, type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { Material } from './Material';

interface BlurHeaderProps extends ViewProps {
  /** How far the content under the header has scrolled. */
  scrollY: SharedValue<number>;
}

const BLUR_START_THRESHOLD = 0;
const BLUR_FULL_THRESHOLD = 60;

/** A header whose ground thickens as content passes under it. */
export function BlurHeader({ scrollY, children, style, ...view }: BlurHeaderProps) {
  // Clamping holds the opacity between 0 and 1: an overscroll of -40 gives 0, 30 gives 0.5, and
  // 200 stays at 1.
  const thickness = useAnimatedStyle(() => ({
    opacity: interpolate(scrollY.get(), [BLUR_START_THRESHOLD, BLUR_FULL_THRESHOLD], [0, 1], Extrapolation.CLAMP),
  }));
  return (
    <View {...view} style={[styles.header, style]}>
      <Material style={StyleSheet.absoluteFill} variant="thin" />
      <Animated.View style={[styles.thicker, thickness]} testID="blur-header-thicker">
        <Material style={StyleSheet.absoluteFill} variant="regular" />
      </Animated.View>
      <View style={styles.header}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  header: { position: 'relative' },
  thicker: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
