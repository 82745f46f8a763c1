import { useEffect, useRef } from 'react';
import { cancelAnimation, useAnimatedScrollHandler, useSharedValue, withSpring } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { calage, DEPART, type Mouvement, pasDeSuivi } from './autoHide';
import { useNavBarVisibility } from './NavBarVisibility';
import { atScrollEnd } from './scrollEnd';
import { elanVers } from './scrollSpeed';

interface Options {
  actif?: boolean;
  /** Told the position of `proprietesScroll`, on the UI thread. */
  onScrollWorklet?: (y: number) => void;
}

/** Lets a scrolling page hide the tab bar and bring it back. */
export function useNavBarAutoHide({ actif = true, onScrollWorklet }: Options = {}) {
  const { masquage, hauteur, epoqueRepos, forcage, actif: permis } = useNavBarVisibility();
  const autorise = permis && actif;
  const autoriseSV = useSharedValue(autorise);
  const suivi = useSharedValue(DEPART);
  const attente = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    autoriseSV.set(autorise);
    if (!autorise) masquage.set(0);
  }, [autorise, autoriseSV, masquage]);

  useEffect(() => () => clearTimeout(attente.current), []);

  const bouger = ({ position, glissade }: Mouvement) => {
    'worklet';
    if (position !== undefined) masquage.set(position);
    if (!glissade) return;
    const velocity = elanVers(glissade.cible, masquage.get(), glissade.vitesse);
    cancelAnimation(masquage);
    masquage.set(withSpring(glissade.cible, { ...motion.spring.lacher, velocity }));
  };
  const barre = () => {
    'worklet';
    return { masquage: masquage.get(), hauteur: hauteur.get(), epoque: epoqueRepos.get() };
  };
  const suivre = (y: number) => {
    'worklet';
    if (!autoriseSV.get() || forcage.get()) return;
    const pas = pasDeSuivi(barre(), suivi.get(), y, performance.now());
    suivi.set(pas.suivi);
    bouger(pas);
  };
  const caler = () => {
    'worklet';
    if (autoriseSV.get() && !forcage.get()) bouger(calage(barre(), suivi.get(), performance.now()));
  };
  const onScroll = useAnimatedScrollHandler({
    onScroll: ({ contentOffset: { y } }) => {
      suivre(y);
      onScrollWorklet?.(y);
      atScrollEnd(caler);
    },
    onEndDrag: caler,
    onMomentumEnd: caler,
  });

  return {
    suivre,
    caler,
    /** For pages whose scroll events come to the script thread: the end is when no event has followed for a while. */
    suivreEnJs: (y: number) => {
      suivre(y);
      clearTimeout(attente.current);
      attente.current = setTimeout(caler, motion.duration.gestureSettle);
    },
    calerEnJs: () => {
      clearTimeout(attente.current);
      caler();
    },
    /** The list was exchanged for another: its next sample only says where it stands. */
    reamorcer: () => suivi.set({ ...suivi.get(), amorce: false }),
    proprietesScroll: { onScroll, scrollEventThrottle: 16 },
  };
}
