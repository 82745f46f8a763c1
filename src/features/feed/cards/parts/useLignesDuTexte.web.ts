import { useLayoutEffect, useRef } from 'react';
import { LIGNES_DU_TEXTE } from '#/features/feed/cards/model/cardRules';

/** Fewer characters fill no four lines, however narrow the phone and large its text. */
const SUREMENT_COURT = 40;
const MOST_REMEMBERED = 500;

/** A card that is scrolled back to has its height at once: growing above the screen, it would push what is read. */
const remembered = new Map<string, boolean>();

/** Browsers count no lines: the height tells them, with those that the fold hides. */
export function useLignesDuTexte(contenu: string, tell: (hidesText: boolean) => void) {
  const ref = useRef<HTMLElement>(null);
  const isNew = useRef(true);

  useLayoutEffect(() => {
    const text = ref.current;
    const wasNew = isNew.current;
    isNew.current = false;
    if (!text || (contenu.length < SUREMENT_COURT && !contenu.includes('\n'))) return;

    const measure = () => {
      const lines = Math.round(text.scrollHeight / Number.parseFloat(getComputedStyle(text).lineHeight));
      // A screen under another one has no height.
      if (!lines) return;
      if (remembered.size >= MOST_REMEMBERED) remembered.clear();
      const hidesText = lines > LIGNES_DU_TEXTE;
      remembered.set(contenu, hidesText);
      tell(hidesText);
    };

    // Measuring here forces a layout. Only a new card is worth it: it may be in sight, where a recycled one is not yet.
    const known = remembered.get(contenu);
    if (known !== undefined) tell(known);
    else if (wasNew) measure();

    const observer = new ResizeObserver(measure);
    observer.observe(text);
    return () => observer.disconnect();
  }, [contenu, tell]);

  return { ref };
}
