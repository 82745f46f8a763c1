import { useEffect } from 'react';
import { noteTouch } from './tapRun';

/** A mouse, too, and before any part of the page can hold the event back. */
export function useTouchFeed() {
  useEffect(() => {
    const watch = new AbortController();
    const hear = ({ clientX, clientY, timeStamp }: PointerEvent) => noteTouch(clientX, clientY, timeStamp);
    window.addEventListener('pointerdown', hear, { capture: true, passive: true, signal: watch.signal });
    return () => watch.abort();
  }, []);
  return {};
}
