import { type ReactNode, useEffect } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';

interface BattementProps {
  actif: boolean;
  /** One whole beat, there and back. */
  periodeMs: number;
  echelle: number;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

export function Battement({ actif, periodeMs, echelle, style, children }: BattementProps) {
  const reduced = useMouvementReduit();
  const scale = useSharedValue(1);

  useEffect(() => {
    if (reduced) {
      scale.set(1);
    } else if (actif) {
      const swell = withTiming(echelle, { duration: periodeMs / 2, easing: Easing.inOut(Easing.ease) });
      scale.set(withRepeat(swell, -1, true));
    } else {
      scale.set(withTiming(1, { duration: motion.duration.fast, easing: motion.easing.standard }));
    }
    return () => cancelAnimation(scale);
  }, [scale, actif, reduced, echelle, periodeMs]);

  const beat = useAnimatedStyle(() => ({ transform: [{ scale: scale.get() }] }));
  return <Animated.View style={[style, beat]}>{children}</Animated.View>;
}
