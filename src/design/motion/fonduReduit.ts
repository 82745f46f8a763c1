import { FadeIn, FadeOut, ReduceMotion } from 'react-native-reanimated';
import { motion } from './motion';

/** What richer entrances become under reduced motion: hence they must play then too. */
export const fonduReduit = {
  entree: () => FadeIn.duration(motion.duration.snappy).reduceMotion(ReduceMotion.Never),
  sortie: () => FadeOut.duration(motion.duration.snappy).reduceMotion(ReduceMotion.Never),
};
