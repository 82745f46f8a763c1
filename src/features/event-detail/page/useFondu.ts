import { useEffect } from 'react';
import { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';

/** A layer of the page fades in when its tab is chosen, and is gone at once when another one is. */
export function useFondu(visible: boolean) {
  const opacite = useSharedValue(visible ? 1 : 0);
  useEffect(() => {
    opacite.set(visible ? withTiming(1, { duration: motion.duration.fast }) : 0);
  }, [opacite, visible]);
  return useAnimatedStyle(() => ({ opacity: opacite.get() }));
}
