import { useLayoutEffect } from 'react';

/**
 * For what a long press opens under the finger. When that finger is lifted, a browser clicks on whatever lies under it
 * by then: this keeps it from doing so, and leaves every later touch alone.
 */
export function useNoGhostClick(shown = true) {
  useLayoutEffect(() => {
    if (!shown) return;
    const watch = new AbortController();
    const options = { capture: true, passive: false, signal: watch.signal };
    window.addEventListener('touchend', (event) => event.cancelable && event.preventDefault(), options);
    window.addEventListener('touchstart', () => watch.abort(), options);
    return () => watch.abort();
  }, [shown]);
}
