import { useEffect, useState } from 'react';

/** A transition that ended without telling is over by then. */
export const FILET_FIN_DE_TRANSITION_MS = 450;

interface Navigation {
  addListener?: (event: 'transitionEnd', hear: (event: { data?: { closing?: boolean } }) => void) => () => void;
}

/** Whether the screen has come to rest after sliding in. */
export function useFinDeTransition(navigation: Navigation): boolean {
  const [finie, finir] = useState(false);
  useEffect(() => {
    if (finie) return;
    const arriver = () => finir(true);
    const timer = setTimeout(arriver, FILET_FIN_DE_TRANSITION_MS);
    const taire = navigation.addListener?.('transitionEnd', ({ data }) => {
      if (!data?.closing) arriver();
    });
    return () => {
      clearTimeout(timer);
      taire?.();
    };
  }, [finie, navigation]);
  return finie;
}
