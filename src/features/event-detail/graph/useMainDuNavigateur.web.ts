/*
 * Adds three listeners to the graph's element: one holds the page still during a touch reading,
 * two let a mouse move and drop the cursor.
 */
import { type RefObject, useEffect, useEffectEvent } from 'react';
import type { MainDuNavigateur } from './useMainDuNavigateur';

/** Keeps the page from scrolling away under a finger that reads the graph, and lets a mouse read it by passing over. */
export function useMainDuNavigateur(boite: RefObject<unknown>, { enMain, placer, lacher }: MainDuNavigateur) {
  // Reads the latest callback, so new positions need no new listeners.
  const survoler = useEffectEvent((x: number) => placer(x));
  const partir = useEffectEvent(() => lacher());
  useEffect(() => {
    const element = boite.current as HTMLElement | null;
    if (!element) return;
    const stop = new AbortController();
    const { signal } = stop;
    const retenir = (event: TouchEvent) => {
      // Before the long press takes hold, the page may still scroll.
      if (enMain.current && event.cancelable) event.preventDefault();
    };
    const bouger = ({ pointerType, clientX }: PointerEvent) => {
      if (pointerType === 'mouse') survoler(clientX - element.getBoundingClientRect().left);
    };
    const quitter = ({ pointerType }: PointerEvent) => {
      if (pointerType === 'mouse') partir();
    };
    // A passive listener could not prevent the scroll.
    element.addEventListener('touchmove', retenir, { passive: false, signal });
    element.addEventListener('pointermove', bouger, { signal });
    element.addEventListener('pointerleave', quitter, { signal });
    // Aborting removes all three listeners at once.
    return () => stop.abort();
  }, [boite, enMain]);
}
