import { type Dispatch, useEffect } from 'react';
import { cancelAnimation, ReduceMotion, useSharedValue, withSpring, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { motion } from '#/design/motion/motion';
import { type ActionDuDial, type DialState, FILET_FIN_FERMETURE_MS } from './speedDialFenetre';

const { ouvrir, reduire, courbeReduire } = motion.fenetre;
const OUVRE = { ...ouvrir, reduceMotion: ReduceMotion.Never };
const REDUIT = { duration: reduire, easing: courbeReduire, reduceMotion: ReduceMotion.Never };

interface Fenetre {
  affichee: boolean;
  mesuree: boolean;
}

/** 0 in the button, 1 open. Tells when a closing has come to its end. */
export function useProgressionDial(
  { phase, jeton }: DialState,
  { affichee, mesuree }: Fenetre,
  mouvementReduit: boolean,
  envoyer: Dispatch<ActionDuDial>,
) {
  const progression = useSharedValue(0);
  useEffect(() => {
    if (phase === 'ferme') {
      cancelAnimation(progression);
      progression.set(0);
    } else if (phase === 'ouvert') {
      if (mouvementReduit) progression.set(affichee ? 1 : 0);
      else if (affichee && mesuree) progression.set(withSpring(1, OUVRE));
    } else {
      const fin = { type: 'finFermeture', jeton } as const;
      const vers = withTiming(0, REDUIT, (finished) => {
        'worklet';
        if (finished) scheduleOnRN(envoyer, fin);
      });
      progression.set(vers);
      const filet = setTimeout(() => envoyer(fin), FILET_FIN_FERMETURE_MS);
      return () => clearTimeout(filet);
    }
  }, [progression, phase, jeton, affichee, mesuree, mouvementReduit, envoyer]);
  return progression;
}
