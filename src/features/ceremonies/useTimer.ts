import { useEffect } from 'react';
import { createCountdown, whileAway } from './achievement/countdown';

/** Calls `onEnd` after `ms`, and starts over when either changes. Without a time, or with 0, it never does. */
export function useTimer(onEnd: (() => void) | undefined, ms: number | undefined) {
  useEffect(() => {
    if (!onEnd || !ms) return;
    const { start, hold, resume, stop } = createCountdown();
    start(ms, onEnd);
    const stopWatching = whileAway(hold, resume);
    return () => {
      stopWatching();
      stop();
    };
  }, [onEnd, ms]);
}
