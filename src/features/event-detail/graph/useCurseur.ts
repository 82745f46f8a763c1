import { useRef, useState } from 'react';
import { usePanGesture } from 'react-native-gesture-handler';
import { motion } from '#/design/motion/motion';
import { vibrer } from '#/ui/touch/vibrer';
import { indexProcheDe } from './geometry';
import { useMainDuNavigateur } from './useMainDuNavigateur';

/** The point that the member reads: under a finger that has rested on the graph, or moved by keys. */
export function useCurseur(abscisses: readonly number[]) {
  const [choisi, choisir] = useState<number | null>(null);
  const boite = useRef(null);
  const enMain = useRef(false);

  const placer = (x: number) => choisir(indexProcheDe(x, abscisses));
  const lacher = () => choisir(null);
  useMainDuNavigateur(boite, { enMain, placer, lacher });

  const geste = usePanGesture({
    // @ts-expect-error Only the detector declares it, but loses it in browsers at the next drawing.
    touchAction: 'pan-y',
    testID: 'event-detail-graphe-geste',
    activateAfterLongPress: motion.duration.longPress,
    disableReanimated: true,
    onActivate: ({ x }) => {
      enMain.current = true;
      vibrer('appuiLong');
      placer(x);
    },
    onUpdate: ({ x }) => placer(x),
    onFinalize: () => {
      enMain.current = false;
      lacher();
    },
  });

  const dernier = abscisses.length - 1;
  // Points may have gone since the finger came down.
  const index = choisi === null ? null : Math.min(choisi, dernier);
  const avancer = (pas: number) => choisir(Math.max(0, Math.min(dernier, (index ?? dernier) + pas)));
  return { index, geste, boite, avancer, lacher };
}
