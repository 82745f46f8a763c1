import { useEffect } from 'react';
import { noteLift, noteTouch } from './tapRun';

/** A mouse, too, and before any part of the page can hold the event back. */
export function useTouchFeed() {
  useEffect(() => {
    const watch = new AbortController();
    const hear = ({ clientX, clientY, timeStamp }: PointerEvent) => noteTouch(clientX, clientY, timeStamp);
    const options = { capture: true, passive: true, signal: watch.signal };
    window.addEventListener('pointerdown', hear, options);
    window.addEventListener('pointerup', noteLift, options);
    return () => watch.abort();
  }, []);
  return {};
}
