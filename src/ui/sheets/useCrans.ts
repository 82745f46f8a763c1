import { useEffect, useState } from 'react';
import {
  type SharedValue,
  useSharedValue,
  type WithSpringConfig,
  type WithTimingConfig,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { motion } from '#/design/motion/motion';

export type AnimationDeFeuille = WithTimingConfig | WithSpringConfig;

/** The index of a resting place, or a height of its own: 0 is closed. */
type Cible = { index: number } | { points: number };

const FERMEE = { points: 0 };
const MONTEE = { ...motion.spring.lacher, overshootClamping: false };
const FERMETURE = { duration: motion.duration.sheetClose, easing: motion.easing.fermetureFeuille };

function mener(hauteur: SharedValue<number>, vers: number, animation: AnimationDeFeuille, fin: (vers: number) => void) {
  const arriver = (finie?: boolean) => {
    'worklet';
    if (finie) scheduleOnRN(fin, vers);
  };
  hauteur.set('duration' in animation ? withTiming(vers, animation, arriver) : withSpring(vers, animation, arriver));
}

/**
 * Where a sheet rests and how it gets there. `crans` are the heights of its resting places, empty until they can be
 * told; `onChange` hears the place that it has come to, -1 when it has closed.
 */
export function useCrans(crans: readonly number[], ouvertAuMontage: boolean, onChange?: (index: number) => void) {
  const hauteur = useSharedValue(0);
  const [montee, setMontee] = useState(ouvertAuMontage);
  const [cible, setCible] = useState<Cible>({ index: 0 });

  const hauteurDe = (voulue: Cible) =>
    'points' in voulue ? voulue.points : crans[Math.min(voulue.index, crans.length - 1)];
  const arriver = (vers: number) => {
    if (vers === 0) setMontee(false);
    onChange?.(vers === 0 ? -1 : crans.indexOf(vers));
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: a sheet moves by itself when its window opens and when its measures change.
  useEffect(() => {
    const vers = hauteurDe(cible);
    if (montee && vers !== undefined) mener(hauteur, vers, MONTEE, arriver);
  }, [montee, crans.join()]);

  return {
    hauteur,
    montee,
    partante: 'points' in cible && cible.points === 0,
    arriver,
    aller(voulue: Cible, animation: AnimationDeFeuille = MONTEE) {
      setCible(voulue);
      setMontee(true);
      const vers = hauteurDe(voulue);
      if (montee && vers !== undefined) mener(hauteur, vers, animation, arriver);
    },
    fermer(animation: AnimationDeFeuille = FERMETURE) {
      if (!montee) return;
      setCible(FERMEE);
      mener(hauteur, 0, animation, arriver);
    },
    /** The finger has already sent it there; -1 closes it. */
    suivreLeDoigt: (index: number) => setCible(index < 0 ? FERMEE : { index }),
  };
}
