import { useEffect, useState } from 'react';
import { empilerBarreDeStatut } from './barreDeStatut';

/**
 * Sets the status bar for a page and lets the page come two frames later: opened first, its window would keep the bar
 * of the screen below. The bar goes back as soon as the page starts to leave.
 */
export function useBarreAvantFenetre(visible: boolean, claire: boolean) {
  const [prete, setPrete] = useState(false);

  useEffect(() => (visible ? empilerBarreDeStatut(claire) : undefined), [visible, claire]);

  useEffect(() => {
    if (!visible) return;
    let image = requestAnimationFrame(() => {
      image = requestAnimationFrame(() => setPrete(true));
    });
    return () => {
      cancelAnimationFrame(image);
      setPrete(false);
    };
  }, [visible]);

  return visible && prete;
}
