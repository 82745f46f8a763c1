import type { ReactNode } from 'react';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useLoop } from './useLoop';

function sine(t: number) {
  'worklet';
  return (1 - Math.cos(Math.PI * t)) / 2;
}

/** Lets an object bob and sway gently. */
export function Flotte({ children }: { children?: ReactNode }) {
  const t = useLoop(1900, { easing: sine, reverses: true });
  const style = useAnimatedStyle(() => ({
    transform: [{ translateY: -5 * t.get() }, { rotate: `${-6 + 3 * t.get()}deg` }],
  }));
  return <Animated.View style={style}>{children}</Animated.View>;
}
