import { useState } from 'react';
import {
  cancelAnimation,
  useAnimatedReaction,
  useDerivedValue,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { motion } from '#/design/motion/motion';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { borner } from '#/features/status/tray/tiroirGeometrie';
import { estReplie, ticReArme } from '#/features/status/tray/tiroirGeste';
import { ressortDeLacher } from '#/ui/sheets/lacher';
import { vibrer } from '#/ui/touch/vibrer';

const { morphe: MORPHE, elan: ELAN } = motion.tiroir;
const REPLI = {
  vers: 1,
  morphe: { duration: MORPHE.replier, easing: MORPHE.courbe },
  elan: { duration: ELAN.replier, easing: ELAN.courbeReplier },
};
const OUVERTURE = {
  vers: 0,
  morphe: { duration: MORPHE.ouvrir, easing: MORPHE.courbe },
  elan: { duration: ELAN.ouvrir, easing: ELAN.courbeOuvrir },
};

/** How far a drawer of `course` points stands open, and what follows when it crosses its threshold. It starts folded. */
export function useDrawerOpening(course: number) {
  const reduit = useMouvementReduit();
  const ouverture = useSharedValue(0);
  const doigtSurTiroir = useSharedValue(false);
  const morphe = useSharedValue(1);
  const elan = useSharedValue(1);
  const ticArme = useSharedValue(true);
  const [replie, setReplie] = useState(true);
  // Beyond 1, the tray would take the root of a negative number and lose its tiles.
  const progression = useDerivedValue(() => (course > 0 ? borner(ouverture.get() / course) : 0));

  useAnimatedReaction(
    () => estReplie(ouverture.get(), course),
    (seReplie, avant) => {
      if (avant === null || seReplie === avant) return;
      const passage = seReplie ? REPLI : OUVERTURE;
      morphe.set(reduit ? passage.vers : withTiming(passage.vers, passage.morphe));
      elan.set(reduit ? passage.vers : withTiming(passage.vers, passage.elan));
      scheduleOnRN(setReplie, seReplie);
      if (!ticArme.get() || !doigtSurTiroir.get()) return;
      scheduleOnRN(vibrer, 'cranTiroir');
      ticArme.set(ticReArme(ouverture.get(), course));
    },
  );
  useAnimatedReaction(
    () => ticReArme(ouverture.get(), course),
    (estLoin) => {
      if (estLoin) ticArme.set(true);
    },
  );

  const poserTiroirWorklet = (cible: number, vitesse: number) => {
    'worklet';
    cancelAnimation(ouverture);
    ouverture.set(reduit ? cible : withSpring(cible, ressortDeLacher(ouverture.get(), cible, vitesse)));
  };

  return { ouverture, doigtSurTiroir, poserTiroirWorklet, progression, morphe, elan, replie };
}

export type DrawerOpening = ReturnType<typeof useDrawerOpening>;
