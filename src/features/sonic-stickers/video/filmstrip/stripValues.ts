import { useEffect, useState } from 'react';
import { type SharedValue, useDerivedValue, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { motion } from '#/design/motion/motion';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import type { Extrait } from '#/features/sonic-stickers/video/extrait';
import type { VueDeBande } from '#/features/sonic-stickers/video/vueDeBande';

const { damping, stiffness, mass } = motion.spring.lacher;
export const RESSORT = { damping, stiffness, mass };

export type Edge = 'debut' | 'fin';
/** "corps" is the window between the handles. */
export type Poignee = Edge | 'corps';

/** The track, on the UI thread. */
export interface Track {
  largeurSV: SharedValue<number>;
  /** The view as it is drawn at this frame. */
  vueCourante: { get(): VueDeBande };
}

/** The extract, on the UI thread: held on the grid, and painted where the finger is. */
export type Bounds = Record<'dureeSV' | 'debutSV' | 'finSV' | 'debutPeintSV' | 'finPeintSV', SharedValue<number>> & {
  /** What is being dragged. */
  glisseSV: SharedValue<Poignee | null>;
};

/** Follows the screen's extract, but for the time of a drag. */
export function useBounds({ debutMs, finMs }: Extrait, dureeMs: number): Bounds {
  const dureeSV = useSharedValue(dureeMs);
  const debutSV = useSharedValue(debutMs);
  const finSV = useSharedValue(finMs);
  const debutPeintSV = useSharedValue(debutMs);
  const finPeintSV = useSharedValue(finMs);
  const glisseSV = useSharedValue<Poignee | null>(null);

  useEffect(() => {
    dureeSV.set(dureeMs);
    if (glisseSV.get()) return;
    // An edge that is held there already may still be springing back.
    if (debutSV.get() !== debutMs) {
      debutSV.set(debutMs);
      debutPeintSV.set(debutMs);
    }
    if (finSV.get() !== finMs) {
      finSV.set(finMs);
      finPeintSV.set(finMs);
    }
  }, [dureeMs, debutMs, finMs, dureeSV, debutSV, finSV, debutPeintSV, finPeintSV, glisseSV]);

  return { dureeSV, debutSV, finSV, debutPeintSV, finPeintSV, glisseSV };
}

/** Glides to the screen's view. `vueVignettes` follows once it is there: frames are taken for no view in between. */
export function useTrack({ debutMs, finMs }: VueDeBande) {
  const reduced = useMouvementReduit();
  const largeurSV = useSharedValue(0);
  const vueDebutSV = useSharedValue(debutMs);
  const vueFinSV = useSharedValue(finMs);
  const vueCourante = useDerivedValue(() => ({ debutMs: vueDebutSV.get(), finMs: vueFinSV.get() }));
  const [vueVignettes, setVueVignettes] = useState({ debutMs, finMs });

  useEffect(() => {
    const target = { debutMs, finMs };
    const [from, to] = [vueDebutSV.get(), vueFinSV.get()];
    if (reduced || !(to > from && largeurSV.get() > 0) || (from === debutMs && to === finMs)) {
      vueDebutSV.set(debutMs);
      vueFinSV.set(finMs);
      scheduleOnRN(setVueVignettes, target);
      return;
    }
    vueDebutSV.set(withSpring(debutMs, RESSORT));
    vueFinSV.set(
      withSpring(finMs, RESSORT, (isFinished) => {
        'worklet';
        if (isFinished) scheduleOnRN(setVueVignettes, target);
      }),
    );
  }, [debutMs, finMs, reduced, largeurSV, vueDebutSV, vueFinSV]);

  const track: Track = { largeurSV, vueCourante };
  return { track, vueVignettes };
}
