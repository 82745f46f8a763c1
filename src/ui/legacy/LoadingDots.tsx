import { useEffect } from 'react';
import { useTranslation } from 'react-i18next';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withRepeat,
  withSequence,
  withTiming,
} from 'react-native-reanimated';
import { useColors } from '#/design/theme/useTheme';

const SIZES = {
  small: { dot: 4, gap: 4 },
  medium: { dot: 6, gap: 6 },
  large: { dot: 8, gap: 8 },
};
const DELAYS = [0, 180, 360];
const REST = 0.3;
// The dots say that something is going on: they pulse also where less motion is asked for.
const ALWAYS = ReduceMotion.Never;
const HALF = { duration: 450, easing: Easing.inOut(Easing.quad), reduceMotion: ALWAYS };

function Dot({ delay, side, color }: { delay: number; side: number; color: string }) {
  const opacity = useSharedValue(REST);
  useEffect(() => {
    const pulse = withSequence(ALWAYS, withTiming(1, HALF), withTiming(REST, HALF));
    opacity.set(REST);
    opacity.set(withDelay(delay, withRepeat(pulse, -1, false, undefined, ALWAYS), ALWAYS));
    return () => cancelAnimation(opacity);
  }, [opacity, delay]);
  const light = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  return (
    <Animated.View
      style={[{ width: side, height: side, borderRadius: side / 2, backgroundColor: color }, light]}
      testID="loading-dot"
    />
  );
}

interface LoadingDotsProps {
  size?: keyof typeof SIZES;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

export function LoadingDots({ size = 'medium', color, style }: LoadingDotsProps) {
  const { signature } = useColors();
  const { t } = useTranslation();
  const { dot, gap } = SIZES[size];
  return (
    <View
      accessibilityLabel={t('common.loading')}
      accessibilityRole="progressbar"
      accessible
      style={[styles.row, { gap }, style]}
    >
      {DELAYS.map((delay) => (
        <Dot color={color ?? signature.line} delay={delay} key={delay} side={dot} />
      ))}
    </View>
  );
}

export default LoadingDots;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
