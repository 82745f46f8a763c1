import { useEffect, useEffectEvent, useRef } from 'react';

/** Others show it for three seconds. */
const RAPPEL = 2000;

/** Tells that the member writes: now and then while they do, and once when they have stopped. */
export function useFrappe(dire: (ecrit: boolean) => void) {
  const dernier = useRef(0);
  const finir = useEffectEvent(() => dire(false));
  useEffect(
    () => () => {
      if (dernier.current > 0) finir();
    },
    [],
  );
  return (texte: string) => {
    const now = performance.now();
    if (texte.trim() === '') {
      if (dernier.current > 0) dire(false);
      dernier.current = 0;
    } else if (dernier.current === 0 || now - dernier.current >= RAPPEL) {
      dernier.current = now;
      dire(true);
    }
  };
}
