import { useEffect, useEffectEvent, useRef } from 'react';
import { ReduceMotion, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { NAV_BAR_METRICS } from '#/design/palette/navBar';
import { useNavBarVisibility } from '#/ui/navBar/NavBarVisibility';

const { rowHeight } = NAV_BAR_METRICS;
const GLISSE = {
  duration: motion.duration.fast,
  easing: motion.easing.standard,
  reduceMotion: ReduceMotion.Never,
};

/** Keeps the button on the tab bar as it hides. While the window is open the bar leaves and the button stays. */
export function useSuiviDeLaBarre(ouvert: boolean, mouvementReduit: boolean) {
  const { masquage, epoqueRepos, actif } = useNavBarVisibility();
  const fige = useSharedValue(false);
  const decalageFige = useSharedValue(0);
  const ouvertures = useSharedValue(0);

  const surChangement = useEffectEvent(() => {
    const ici = masquage.get() * rowHeight;
    if (ouvert) {
      ouvertures.set(ouvertures.get() + 1);
      decalageFige.set(ici);
      fige.set(true);
    } else if (Math.abs(ici - decalageFige.get()) <= 0.5 || !actif || mouvementReduit) {
      fige.set(false);
    }
    if (!actif) return;
    epoqueRepos.set(epoqueRepos.get() + 1);
    const ouverture = ouvertures.get();
    const deRetour = () => {
      'worklet';
      // However the bar's way back ends, the button is free again, unless the window was opened once more.
      if (!ouvert && ouvertures.get() === ouverture) fige.set(false);
    };
    const place = ouvert ? 1 : 0;
    masquage.set(mouvementReduit ? place : withTiming(place, GLISSE, deRetour));
  });
  const surDepart = useEffectEvent(() => {
    if (!ouvert || !actif) return;
    epoqueRepos.set(epoqueRepos.get() + 1);
    masquage.set(0);
  });

  const avant = useRef(ouvert);
  useEffect(() => {
    if (avant.current === ouvert) return;
    avant.current = ouvert;
    surChangement();
  }, [ouvert]);
  useEffect(() => () => surDepart(), []);

  return useAnimatedStyle(() => ({
    transform: [{ translateY: fige.get() ? decalageFige.get() : masquage.get() * rowHeight }],
  }));
}
