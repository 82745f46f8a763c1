import {
  GestureStateManager,
  useCompetingGestures,
  usePanGesture,
  usePinchGesture,
  useSimultaneousGestures,
  useTapGesture,
} from 'react-native-gesture-handler';
import { type SharedValue, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { ESPACES_V2 } from '#/design/tokens/layout';
import {
  type Affiche,
  type Cadre,
  type Coin,
  coinSousLeDoigt,
  deplacerCadre,
  rectDuCadre,
  redimensionnerCadre,
  redimensionnerDepuisCoin,
} from '#/features/sonic-stickers/video/cadre';

/** How far a finger travels before it is known what it wants. */
const SEUIL_GLISSE = ESPACES_V2.m;
const TAP_TRAVEL = 8;

/** The frame as it is shown, and the video that it lies on: `largeur` and `hauteur` are its pixels. */
export interface Crop {
  cadreSV: SharedValue<Cadre>;
  affiche: Affiche;
  largeur: number;
  hauteur: number;
}

interface CropEvents {
  recadrable: boolean;
  /** The frame can't move up or down: such a drag is left to the page. */
  pleineHauteur: boolean;
  onCadre: (cadre: Cadre) => void;
  onBasculer: () => void;
}

/** A drag moves the frame or one of its corners, a pinch sizes it, a tap plays. The screen hears once, at the end. */
export function useCropGestures(
  { cadreSV, affiche, largeur, hauteur }: Crop,
  { recadrable, pleineHauteur, onCadre, onBasculer }: CropEvents,
) {
  const departSV = useSharedValue<Cadre>({ x: 0, y: 0, cote: 1 });
  const coinSV = useSharedValue<Coin | null>(null);
  const poseSV = useSharedValue({ x: 0, y: 0 });
  // A second finger shifts the point that the drag follows: from then on the frame is the pinch's.
  const twoFingersSV = useSharedValue(false);

  const pan = usePanGesture({
    enabled: recadrable,
    manualActivation: true,
    onTouchesDown: ({ numberOfTouches, allTouches: [finger] }) => {
      'worklet';
      twoFingersSV.set(numberOfTouches > 1);
      if (numberOfTouches !== 1 || !finger) return;
      poseSV.set({ x: finger.x, y: finger.y });
      coinSV.set(coinSousLeDoigt(finger.x, finger.y, rectDuCadre(cadreSV.get(), affiche, largeur, hauteur)));
    },
    onTouchesMove: ({ handlerTag, allTouches: [finger] }) => {
      'worklet';
      if (twoFingersSV.get() || !finger) return;
      const dx = finger.x - poseSV.get().x;
      const dy = finger.y - poseSV.get().y;
      if (Math.hypot(dx, dy) < SEUIL_GLISSE) return;
      if (!coinSV.get() && pleineHauteur && Math.abs(dy) > Math.abs(dx)) GestureStateManager.fail(handlerTag);
      else GestureStateManager.activate(handlerTag);
    },
    onActivate: () => {
      'worklet';
      departSV.set(cadreSV.get());
    },
    onUpdate: ({ x, y }) => {
      'worklet';
      if (twoFingersSV.get()) return;
      const dx = x - poseSV.get().x;
      const dy = y - poseSV.get().y;
      const coin = coinSV.get();
      cadreSV.set(
        coin
          ? redimensionnerDepuisCoin(departSV.get(), coin, dx, dy, affiche.echelle, largeur, hauteur)
          : deplacerCadre(departSV.get(), dx, dy, affiche.echelle, largeur, hauteur),
      );
    },
    onDeactivate: () => {
      'worklet';
      scheduleOnRN(onCadre, cadreSV.get());
    },
  });

  const pinch = usePinchGesture({
    enabled: recadrable,
    onActivate: () => {
      'worklet';
      departSV.set(cadreSV.get());
    },
    onUpdate: ({ scale }) => {
      'worklet';
      cadreSV.set(redimensionnerCadre(departSV.get(), scale, largeur, hauteur));
    },
    onDeactivate: () => {
      'worklet';
      scheduleOnRN(onCadre, cadreSV.get());
    },
  });

  const tap = useTapGesture({
    maxDistance: TAP_TRAVEL,
    onActivate: () => {
      'worklet';
      scheduleOnRN(onBasculer);
    },
  });

  // Not exclusive: under one finger a browser's pinch never fails, and the tap would wait for it for ever.
  return useCompetingGestures(useSimultaneousGestures(pan, pinch), tap);
}
