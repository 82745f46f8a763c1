/*
 * Draws the block that the other skeletons are built from. Skeleton sets size, colour and clipping
 * on an EnChargement, which speaks to the screen reader, and puts a Shimmer inside. Shimmer runs
 * one shared value from 0 to 1 without end and turns it into the place of a gradient band.
 */
import { LinearGradient } from 'expo-linear-gradient';
import { useEffect } from 'react';
import { type DimensionValue, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, {
  cancelAnimation,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useTheme } from '#/design/theme/useTheme';
import { EnChargement } from './EnChargement';

interface SkeletonProps {
  width?: DimensionValue;
  height?: DimensionValue;
  borderRadius?: number;
  style?: StyleProp<ViewStyle>;
}

/**
 * Both the width of the band and the distance it lies from its resting place at either end of a
 * run.
 */
const BAND = 200;
const NONE = 'transparent';
const HIGHLIGHTS = {
  dark: [NONE, 'rgba(255,255,255,0.08)', NONE] as const,
  light: [NONE, 'rgba(0,0,0,0.04)', NONE] as const,
};
const START = { x: 0, y: 0 };
const END = { x: 1, y: 0 };

/** A band of light that crosses the block again and again, also where less motion is asked for. */
function Shimmer() {
  const { isDark } = useTheme();
  const progress = useSharedValue(0);
  useEffect(() => {
    // Both the timing and the repeat need Never: either one could otherwise follow the system
    // setting and stop the movement.
    const crossing = withTiming(1, { duration: 1500, reduceMotion: ReduceMotion.Never });
    progress.set(withRepeat(crossing, -1, false, undefined, ReduceMotion.Never));
    // The repeat has no end of its own, so it must be cancelled when the block goes away.
    return () => cancelAnimation(progress);
  }, [progress]);
  // Progress 0 gives -200, just outside the left edge; 0.5 gives 0 and 1 gives 200.
  const place = useAnimatedStyle(() => ({ transform: [{ translateX: BAND * (2 * progress.get() - 1) }] }));
  return (
    <Animated.View style={[styles.band, place]} testID="skeleton-band">
      <LinearGradient colors={HIGHLIGHTS[isDark ? 'dark' : 'light']} end={END} start={START} style={styles.light} />
    </Animated.View>
  );
}

/** Stands where something will be once it is loaded. */
export function Skeleton({ width = '100%', height = 20, borderRadius = 8, style }: SkeletonProps) {
  // A caller's style comes after the size, radius and colour and can replace them.
  const { colors } = useTheme();
  return (
    <EnChargement style={[styles.block, { width, height, borderRadius, backgroundColor: colors.skeleton.base }, style]}>
      <Shimmer />
    </EnChargement>
  );
}

export default Skeleton;

const styles = StyleSheet.create({
  block: { borderCurve: 'continuous', overflow: 'hidden' },
  band: { position: 'absolute', top: 0, bottom: 0, left: 0, width: BAND },
  light: { flex: 1 },
});
