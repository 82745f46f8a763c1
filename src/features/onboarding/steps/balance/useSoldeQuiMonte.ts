import { useEffect, useState } from 'react';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';

const DUREE = 900;

const easeOutCubic = (progress: number) => 1 - (1 - progress) ** 3;

/** Counts from 0 up to the balance; with reduced motion it is there at once. */
export function useSoldeQuiMonte(solde: number): number {
  const reduit = useMouvementReduit();
  const [compte, setCompte] = useState({ solde, montre: 0 });
  useEffect(() => {
    if (reduit) return;
    let depart = 0;
    const avancer = (now: number) => {
      if (depart === 0) depart = now;
      const progress = Math.min((now - depart) / DUREE, 1);
      setCompte({ solde, montre: progress < 1 ? Math.floor(easeOutCubic(progress) * solde) : solde });
      if (progress < 1) image = requestAnimationFrame(avancer);
    };
    let image = requestAnimationFrame(avancer);
    return () => cancelAnimationFrame(image);
  }, [solde, reduit]);
  if (reduit) return solde;
  return compte.solde === solde ? compte.montre : 0;
}
