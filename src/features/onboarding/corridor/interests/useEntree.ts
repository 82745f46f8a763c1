import { useEffect } from 'react';
import { ReduceMotion, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { mouvementReduit, useMouvementReduit } from '#/design/motion/useMouvementReduit';

const MONTEE = 8;

/** Lets a page fade in while it rises to its place. */
export function useEntree() {
  const reduit = useMouvementReduit();
  const arrive = useSharedValue(mouvementReduit() ? 1 : 0);
  useEffect(() => {
    const duration = reduit ? 0 : motion.duration.normal;
    arrive.set(withTiming(1, { duration, easing: motion.easing.standard, reduceMotion: ReduceMotion.Never }));
  }, [arrive, reduit]);
  return useAnimatedStyle(() => ({
    opacity: arrive.get(),
    transform: [{ translateY: MONTEE * (1 - arrive.get()) }],
  }));
}
