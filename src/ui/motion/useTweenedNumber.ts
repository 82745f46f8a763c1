import { useEffect, useRef, useState } from 'react';
import { motion } from '#/design/motion/motion';
import { valeurDuTween } from './valeurDuTween';

/** The number to show now, on its way from the one shown before. `reduit` jumps to it. */
export function useTweenedNumber(cible: number, reduit: boolean, duree: number = motion.duration.normal) {
  const [montre, setMontre] = useState(cible);
  const dernier = useRef(cible);
  if (reduit && !Object.is(montre, cible)) setMontre(cible);

  useEffect(() => {
    if (reduit) dernier.current = cible;
    if (Object.is(dernier.current, cible)) return;
    const depart = dernier.current;
    const debut = performance.now();
    const avancer = () => {
      dernier.current = valeurDuTween(depart, cible, performance.now() - debut, duree);
      setMontre(dernier.current);
      if (!Object.is(dernier.current, cible)) image = requestAnimationFrame(avancer);
    };
    let image = requestAnimationFrame(avancer);
    return () => cancelAnimationFrame(image);
  }, [cible, reduit, duree]);

  return montre;
}
