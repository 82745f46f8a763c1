import { useEffect } from 'react';

/** Calls `onEnd` after `ms`, and starts over when either changes. Without a time, or with 0, it never does. */
export function useTimer(onEnd: (() => void) | undefined, ms: number | undefined) {
  useEffect(() => {
    if (!onEnd || !ms) return;
    const timer = setTimeout(onEnd, ms);
    return () => clearTimeout(timer);
  }, [onEnd, ms]);
}
