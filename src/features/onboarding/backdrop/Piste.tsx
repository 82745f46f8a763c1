import { useEffect } from 'react';
import Animated, {
  cancelAnimation,
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { decalageDeLaPiste } from './composition';
import type { PisteProps } from './pisteProps';

/** Moves what it holds by one period a turn, for ever, and goes on from where it stopped. */
export function Piste({ periode, duree, descend, anime, style, children }: PisteProps) {
  const progression = useSharedValue(0);
  const roule = anime && periode > 0;

  useEffect(() => {
    if (!roule) return;
    const depart = progression.get() % 1;
    const tour = withTiming(depart + 1, {
      duration: duree,
      easing: motion.easing.linear,
      reduceMotion: ReduceMotion.Never,
    });
    progression.set(depart);
    progression.set(withRepeat(tour, -1, false, undefined, ReduceMotion.Never));
    return () => cancelAnimation(progression);
  }, [roule, duree, progression]);

  const defilement = useAnimatedStyle(() => ({
    transform: [{ translateY: decalageDeLaPiste(progression.get(), periode, descend) }],
  }));
  return <Animated.View style={[style, defilement]}>{children}</Animated.View>;
}
