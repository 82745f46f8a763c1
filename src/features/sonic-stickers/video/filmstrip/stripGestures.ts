import { usePanGesture, useTapGesture } from 'react-native-gesture-handler';
import { cancelAnimation, type SharedValue, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import type { Extrait } from '#/features/sonic-stickers/video/extrait';
import { msParDp, tempsDansLaFenetre, tempsDeX } from '#/features/sonic-stickers/video/vueDeBande';
import { type DragPose, dragged } from './dragModel';
import { type Bounds, type Poignee, RESSORT, type Track } from './stripValues';

export interface DragEvents {
  onGlisseDebut: (poignee: Poignee) => void;
  /** Only when the held extract has changed. */
  onGlisse: (extrait: Extrait, poignee: Poignee) => void;
  onGlisseFin: (extrait: Extrait, poignee: Poignee) => void;
}

type Range = [number, number];
const ACTIVE_BEYOND: Record<Poignee, Range> = { debut: [-2, 2], fin: [-2, 2], corps: [-6, 6] };
const SCROLLS_BEYOND: Range = [-16, 16];
const TAP_TRAVEL = 8;

/** One drag at a time: a second finger on another part moves nothing. */
export function useStripPan(
  poignee: Poignee,
  { largeurSV, vueCourante }: Track,
  { dureeSV, debutSV, finSV, debutPeintSV, finPeintSV, glisseSV }: Bounds,
  { onGlisseDebut, onGlisse, onGlisseFin }: DragEvents,
) {
  const reduced = useMouvementReduit();
  const departSV = useSharedValue<DragPose | null>(null);
  // The gesture counts its own travel only from where it became active: the edge would trail the finger.
  const touchedAtSV = useSharedValue(0);

  return usePanGesture({
    // @ts-expect-error Only the detector declares it, but loses it in browsers at the next drawing.
    touchAction: 'pan-y',
    testID: `decoupeur-geste-${poignee}`,
    activeOffsetX: ACTIVE_BEYOND[poignee],
    failOffsetY: SCROLLS_BEYOND,
    onBegin: ({ absoluteX }) => {
      'worklet';
      touchedAtSV.set(absoluteX);
    },
    onActivate: () => {
      'worklet';
      if (glisseSV.get()) return;
      glisseSV.set(poignee);
      cancelAnimation(debutPeintSV);
      cancelAnimation(finPeintSV);
      departSV.set({
        painted: { debutMs: debutPeintSV.get(), finMs: finPeintSV.get() },
        held: { debutMs: debutSV.get(), finMs: finSV.get() },
      });
      scheduleOnRN(onGlisseDebut, poignee);
    },
    onUpdate: ({ absoluteX }) => {
      'worklet';
      const depart = departSV.get();
      if (!depart) return;
      const vue = vueCourante.get();
      const strip = { vue, dureeMs: dureeSV.get(), parDp: msParDp(vue, largeurSV.get()) };
      const { painted, held } = dragged(poignee, depart, absoluteX - touchedAtSV.get(), strip);
      debutPeintSV.set(painted.debutMs);
      finPeintSV.set(painted.finMs);
      if (held.debutMs === debutSV.get() && held.finMs === finSV.get()) return;
      debutSV.set(held.debutMs);
      finSV.set(held.finMs);
      scheduleOnRN(onGlisse, held, poignee);
    },
    onFinalize: () => {
      'worklet';
      if (!departSV.get()) return;
      departSV.set(null);
      glisseSV.set(null);
      const held = { debutMs: debutSV.get(), finMs: finSV.get() };
      debutPeintSV.set(reduced ? held.debutMs : withSpring(held.debutMs, RESSORT));
      finPeintSV.set(reduced ? held.finMs : withSpring(held.finMs, RESSORT));
      scheduleOnRN(onGlisseFin, held, poignee);
    },
  });
}

/** A tap on the track, or with `debutPeintSV` on the window that begins there. */
export function useSeekTap(
  { largeurSV, vueCourante }: Track,
  onAller: (ms: number) => void,
  debutPeintSV?: SharedValue<number>,
) {
  return useTapGesture({
    // @ts-expect-error Only the detector declares it, but loses it in browsers at the next drawing.
    touchAction: 'pan-y',
    maxDistance: TAP_TRAVEL,
    onActivate: ({ x }) => {
      'worklet';
      const vue = vueCourante.get();
      const largeur = largeurSV.get();
      const ms = debutPeintSV ? tempsDansLaFenetre(x, debutPeintSV.get(), vue, largeur) : tempsDeX(x, vue, largeur);
      scheduleOnRN(onAller, Math.round(ms));
    },
  });
}
