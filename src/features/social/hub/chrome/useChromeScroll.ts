import { useEffect, useRef } from 'react';
import { cancelAnimation, useSharedValue, withSpring } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import type { Mouvement } from '#/ui/navBar/autoHide';
import { calageDeLEntete, pasDeLEntete, type SuiviEntete } from '#/ui/navBar/headerHide';
import { useNavBarVisibility } from '#/ui/navBar/NavBarVisibility';
import { elanVers } from '#/ui/navBar/scrollSpeed';
import { useNavBarAutoHide } from '#/ui/navBar/useNavBarAutoHide';

/** So near the top of a scene, the chrome is always there. */
const SEUIL_CHROME = 56;
const RESSORT_CHROME = motion.spring.lacher;

/** Lets the chrome and the tab bar follow the scrolling of whichever scene is shown. `height` is how far it can leave. */
export function useChromeScroll(height: number, isPinned: boolean) {
  const chromeTranslateY = useSharedValue(0);
  /** `null` until the scene has told where it stands. */
  const suivi = useSharedValue<SuiviEntete | null>(null);
  const bounds = useSharedValue({ hauteur: height, seuil: SEUIL_CHROME, fige: isPinned });
  const reduit = useMouvementReduit();
  const { suivre: suivreWorklet, caler: calerWorklet, reamorcer } = useNavBarAutoHide();
  const { reposer } = useNavBarVisibility();
  const settling = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    bounds.set({ hauteur: height, seuil: SEUIL_CHROME, fige: isPinned });
    if (isPinned) chromeTranslateY.set(0);
  }, [bounds, chromeTranslateY, height, isPinned]);
  useEffect(() => () => clearTimeout(settling.current), []);

  const move = ({ position, glissade }: Mouvement) => {
    'worklet';
    if (position !== undefined) chromeTranslateY.set(position);
    if (!glissade) return;
    const velocity = elanVers(glissade.cible, chromeTranslateY.get(), glissade.vitesse);
    cancelAnimation(chromeTranslateY);
    chromeTranslateY.set(reduit ? glissade.cible : withSpring(glissade.cible, { ...RESSORT_CHROME, velocity }));
  };

  const onScrollWorklet = (y: number) => {
    'worklet';
    suivreWorklet(y);
    const now = performance.now();
    const before = suivi.get() ?? { y, vitesse: 0, instant: now };
    const step = pasDeLEntete({ ...bounds.get(), position: chromeTranslateY.get() }, before, y, now);
    suivi.set(step.suivi);
    move(step);
  };

  const onScrollEndWorklet = () => {
    'worklet';
    calerWorklet();
    const last = suivi.get();
    if (last) move(calageDeLEntete({ ...bounds.get(), position: chromeTranslateY.get() }, last, performance.now()));
  };

  const onScrollSignal = (y: number) => {
    onScrollWorklet(y);
    clearTimeout(settling.current);
    settling.current = setTimeout(onScrollEndWorklet, motion.duration.gestureSettle);
  };

  /** Brings both back at once; the next scroll starts afresh, as it may be another scene's. */
  const show = () => {
    chromeTranslateY.set(0);
    suivi.set(null);
    reposer();
    reamorcer();
  };

  return { chromeTranslateY, onScrollWorklet, onScrollEndWorklet, onScrollSignal, show };
}
