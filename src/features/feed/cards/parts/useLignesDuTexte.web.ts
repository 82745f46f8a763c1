import { useLayoutEffect, useRef } from 'react';

/** Fewer characters fill no four lines, however narrow the phone and large its text. */
const SUREMENT_COURT = 40;
const MOST_REMEMBERED = 500;

/** A card that is scrolled back to has its height at once: growing above the screen, it would push what is read. */
const remembered = new Map<string, number>();

/** Browsers count no lines: the height tells them. */
export function useLignesDuTexte(contenu: string, tell: (lines: number) => void) {
  const ref = useRef<HTMLElement>(null);
  const isNew = useRef(true);

  useLayoutEffect(() => {
    const text = ref.current;
    const wasNew = isNew.current;
    isNew.current = false;
    if (!text || (contenu.length < SUREMENT_COURT && !contenu.includes('\n'))) return;

    const measure = () => {
      const lines = Math.round(text.offsetHeight / Number.parseFloat(getComputedStyle(text).lineHeight));
      // A screen under another one has no height.
      if (!lines) return;
      if (remembered.size >= MOST_REMEMBERED) remembered.clear();
      remembered.set(contenu, lines);
      tell(lines);
    };

    // Measuring here forces a layout. Only a new card is worth it: it may be in sight, where a recycled one is not yet.
    const known = remembered.get(contenu);
    if (known) tell(known);
    else if (wasNew) measure();

    const observer = new ResizeObserver(measure);
    observer.observe(text);
    return () => observer.disconnect();
  }, [contenu, tell]);

  return { ref };
}
