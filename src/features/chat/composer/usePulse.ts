import { useEffect } from 'react';
import { cancelAnimation, useSharedValue, withDelay, withRepeat, withTiming } from 'react-native-reanimated';

interface Pulse {
  from: number;
  to: number;
  /** Of one way, in milliseconds. */
  duration: number;
  /** Before the first way only. */
  delay?: number;
  running?: boolean;
}

/** A value that goes to and fro on the UI thread while its view stands. */
export function usePulse({ from, to, duration, delay = 0, running = true }: Pulse) {
  const value = useSharedValue(from);
  useEffect(() => {
    if (!running) return;
    value.set(from);
    value.set(withDelay(delay, withRepeat(withTiming(to, { duration }), -1, true)));
    return () => cancelAnimation(value);
  }, [value, from, to, duration, delay, running]);
  return value;
}
