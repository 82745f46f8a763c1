import { Animated } from 'react-native';
import { lineaire } from './curves';

export interface Turning {
  /** Of one turn, in milliseconds. */
  duration: number;
  /** Turns before it rests. Endless without. */
  turns?: number | undefined;
}

export const turningClock = (_: Turning) => new Animated.Value(0);

/** Turns the clock from 0 to 1 again and again, on the UI thread. Answers what stops it. */
export function turn(clock: Animated.Value, { duration, turns }: Turning) {
  const once = Animated.timing(clock, {
    toValue: 1,
    duration,
    easing: lineaire,
    useNativeDriver: true,
    isInteraction: false,
  });
  const loop = Animated.loop(once, { iterations: turns ?? -1 });
  loop.start();
  return () => loop.stop();
}
