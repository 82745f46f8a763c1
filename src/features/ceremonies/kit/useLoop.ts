import { useEffect } from 'react';
import { cancelAnimation, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';
import { lineaire } from '#/design/motion/curves';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';

interface Loop {
  easing?: (t: number) => number;
  /** Goes back to 0 as it came, instead of jumping there. */
  reverses?: boolean;
  /** Where it stands under reduced motion. */
  still?: number;
}

/** Runs from 0 to 1 on the UI thread, again and again, for as long as its caller is drawn. */
export function useLoop(duration: number, { easing = lineaire, reverses = false, still = 0 }: Loop = {}) {
  const isCalm = useMouvementReduit();
  const clock = useSharedValue(isCalm ? still : 0);
  useEffect(() => {
    clock.set(isCalm ? still : 0);
    if (!isCalm) clock.set(withRepeat(withTiming(1, { duration, easing }), -1, reverses));
    return () => cancelAnimation(clock);
  }, [clock, duration, easing, isCalm, reverses, still]);
  return clock;
}
