import { useEffect } from 'react';
import {
  cancelAnimation,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { motion } from '#/design/motion/motion';
import { useReducedMotion } from '#/design/theme/systemSettings';
import type { Mouvement } from './autoHide';
import { calageDeLEntete, pasDeLEntete, type SuiviEntete } from './headerHide';
import { atScrollEnd } from './scrollEnd';
import { elanVers } from './scrollSpeed';
import { useNavBarAutoHide } from './useNavBarAutoHide';

interface Options {
  /** As the caller measured it. */
  headerHeight: number;
  /** Nearer to the top than this, the header always shows. */
  showThreshold?: number;
  disabled?: boolean;
  initialScrollY?: number;
  /** Whether the same scroll hides the tab bar. */
  drivesNavBar?: boolean;
  onScrollJS?: (y: number) => void;
  /** These two run on the UI thread. */
  onScrollWorklet?: (y: number) => void;
  onScrollEndWorklet?: () => void;
}

/** Lets the header of a list leave as it scrolls down, and come back as it scrolls up. */
export function useScrollHeaderHide({
  headerHeight,
  showThreshold = 50,
  disabled = false,
  initialScrollY = 0,
  drivesNavBar = true,
  onScrollJS,
  onScrollWorklet,
  onScrollEndWorklet,
}: Options) {
  const translateY = useSharedValue(0);
  const suivi = useSharedValue<SuiviEntete>({ y: initialScrollY, vitesse: 0, instant: 0 });
  const fige = useSharedValue(disabled);
  const reduit = useReducedMotion();
  const barre = useNavBarAutoHide({ actif: drivesNavBar });
  useEffect(() => fige.set(disabled), [fige, disabled]);

  const entete = () => {
    'worklet';
    return { position: translateY.get(), hauteur: headerHeight, seuil: showThreshold, fige: fige.get() };
  };
  const bouger = ({ position, glissade }: Mouvement) => {
    'worklet';
    if (position !== undefined) translateY.set(position);
    if (!glissade) return;
    const { cible, vitesse } = glissade;
    const velocity = elanVers(cible, translateY.get(), vitesse);
    cancelAnimation(translateY);
    translateY.set(reduit ? cible : withSpring(cible, { ...motion.spring.lacher, velocity }));
  };
  const finir = () => {
    'worklet';
    barre.caler();
    bouger(calageDeLEntete(entete(), suivi.get(), performance.now()));
    onScrollEndWorklet?.();
  };

  const scrollHandler = useAnimatedScrollHandler({
    onScroll: ({ contentOffset: { y } }) => {
      if (onScrollJS) scheduleOnRN(onScrollJS, y);
      barre.suivre(y);
      onScrollWorklet?.(y);
      const pas = pasDeLEntete(entete(), suivi.get(), y, performance.now());
      suivi.set(pas.suivi);
      bouger(pas);
      atScrollEnd(finir);
    },
    onEndDrag: finir,
    onMomentumEnd: finir,
  });
  const headerStyle = useAnimatedStyle(() => ({ transform: [{ translateY: translateY.get() }] }));
  return { scrollHandler, headerStyle };
}
