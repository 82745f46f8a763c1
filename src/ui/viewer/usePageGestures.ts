import { usePanGesture, usePinchGesture, useSimultaneousGestures, useTapGesture } from 'react-native-gesture-handler';
import {
  cancelAnimation,
  Easing,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { ressortDeLacher } from '#/ui/sheets/lacher';
import { borner, dragAxis, lacherAxe, recalerAxe, springTo } from './axes';
import {
  doitFermerVisionneuse,
  ECHELLE_MAX,
  ECHELLE_REPOS,
  echelleBrute,
  echelleElastique,
  margeDeZoom,
  penteEchelle,
} from './glisserPourFermer';

const SEUIL_ZOOM = 1.02;
const ECHELLE_DOUBLE_APPUI = 2.5;
const ENERGIE_FIN_DE_SORTIE = 0.0001;
const ZOOM = { duration: 240, easing: Easing.out(Easing.cubic) };
const SLOP = 12;
const EITHER_WAY: [number, number] = [-SLOP, SLOP];

export interface ViewerPage {
  largeur: number;
  hauteur: number;
  /** How far the picture is dragged towards closing. The viewer fades with it. */
  glisse: SharedValue<number>;
  onFermer: () => void;
  onZoom: (isZoomed: boolean) => void;
}

/** `echelle` is the scale on screen, `echelleVisee` the one that it rests at or is heading for. */
type Pose = Record<'echelle' | 'echelleVisee' | 'tx' | 'ty', SharedValue<number>> & { pince: SharedValue<boolean> };

/** What a browser may still do with the finger. */
export const touchActionOf = (isZoomed: boolean) => (isZoomed ? 'none' : 'pan-x');

function usePinch(
  { largeur, hauteur, glisse, onZoom }: ViewerPage,
  { echelle, echelleVisee, tx, ty, pince }: Pose,
  isZoomed: boolean,
) {
  const start = useSharedValue({
    echelleDepart: 1,
    echelleBruteDepart: 1,
    txDepart: 0,
    tyDepart: 0,
    focaleX: 0,
    focaleY: 0,
  });
  return usePinchGesture({
    testID: 'visionneuse-pince',
    // @ts-expect-error Only the detector declares it, but loses it in browsers at the next drawing.
    touchAction: touchActionOf(isZoomed),
    onActivate: ({ focalX, focalY }) => {
      'worklet';
      pince.set(true);
      cancelAnimation(echelle);
      cancelAnimation(tx);
      cancelAnimation(ty);
      springTo(glisse, 0, 0);
      start.set({
        echelleDepart: echelle.get(),
        echelleBruteDepart: echelleBrute(echelle.get()),
        txDepart: tx.get(),
        tyDepart: ty.get(),
        focaleX: focalX - largeur / 2,
        focaleY: focalY - hauteur / 2,
      });
    },
    onUpdate: ({ scale }) => {
      'worklet';
      const { echelleDepart, echelleBruteDepart, txDepart, tyDepart, focaleX, focaleY } = start.get();
      const shown = echelleElastique(echelleBruteDepart * scale);
      const growth = shown / echelleDepart;
      echelle.set(shown);
      echelleVisee.set(shown);
      tx.set(focaleX - (focaleX - txDepart) * growth);
      ty.set(focaleY - (focaleY - tyDepart) * growth);
    },
    onDeactivate: ({ velocity }) => {
      'worklet';
      pince.set(false);
      const { echelleBruteDepart, focaleX, focaleY } = start.get();
      const shown = echelle.get();
      const staysZoomed = shown >= SEUIL_ZOOM;
      const target = staysZoomed ? Math.min(ECHELLE_MAX, shown) : ECHELLE_REPOS;
      const growth = target / shown;
      echelleVisee.set(target);
      springTo(echelle, target, target === shown ? 0 : echelleBruteDepart * velocity * penteEchelle(shown));
      springTo(tx, borner(focaleX - (focaleX - tx.get()) * growth, target, largeur), 0);
      springTo(ty, borner(focaleY - (focaleY - ty.get()) * growth, target, hauteur), 0);
      scheduleOnRN(onZoom, staysZoomed);
    },
  });
}

function flyOut(
  ty: SharedValue<number>,
  glisse: SharedValue<number>,
  velocity: number,
  target: number,
  onGone: () => void,
) {
  'worklet';
  const energyThreshold = ENERGIE_FIN_DE_SORTIE;
  glisse.set(withSpring(target, { ...ressortDeLacher(glisse.get(), target, velocity), energyThreshold }));
  ty.set(
    withSpring(target, { ...ressortDeLacher(ty.get(), target, velocity), energyThreshold }, (isFinished) => {
      'worklet';
      if (isFinished) scheduleOnRN(onGone);
    }),
  );
}

function usePan({ largeur, hauteur, glisse, onFermer }: ViewerPage, pose: Pose, isZoomed: boolean) {
  const { echelle, echelleVisee, tx, ty, pince } = pose;
  const actif = useSharedValue(false);
  const derniereX = useSharedValue(0);
  const derniereY = useSharedValue(0);
  return usePanGesture({
    // @ts-expect-error Only the detector declares it, but loses it in browsers at the next drawing.
    touchAction: touchActionOf(isZoomed),
    // Until the picture is zoomed, sideways swipes are the pager's.
    activeOffsetY: isZoomed ? undefined : EITHER_WAY,
    failOffsetX: isZoomed ? undefined : EITHER_WAY,
    onBegin: () => {
      'worklet';
      derniereX.set(0);
      derniereY.set(0);
      actif.set(false);
      if (echelleVisee.get() <= SEUIL_ZOOM || echelle.get() <= SEUIL_ZOOM) return;
      cancelAnimation(echelle);
      echelleVisee.set(echelle.get());
      cancelAnimation(tx);
      cancelAnimation(ty);
    },
    onActivate: () => {
      'worklet';
      actif.set(true);
      if (echelleVisee.get() > SEUIL_ZOOM) return;
      cancelAnimation(ty);
      cancelAnimation(glisse);
    },
    onUpdate: ({ translationX, translationY }) => {
      'worklet';
      // Used up during a pinch too, or the picture would jump when one finger goes on alone.
      const dx = translationX - derniereX.get();
      const dy = translationY - derniereY.get();
      derniereX.set(translationX);
      derniereY.set(translationY);
      if (pince.get()) return;
      if (echelle.get() > SEUIL_ZOOM) {
        dragAxis(tx, dx, margeDeZoom(echelle.get(), largeur), largeur);
        dragAxis(ty, dy, margeDeZoom(echelle.get(), hauteur), hauteur);
      } else {
        const dragged = ty.get() + dy;
        ty.set(dragged);
        glisse.set(dragged);
      }
    },
    onDeactivate: ({ velocityX, velocityY, canceled }) => {
      'worklet';
      if (pince.get()) return;
      if (echelle.get() > SEUIL_ZOOM) {
        lacherAxe(tx, velocityX, margeDeZoom(echelleVisee.get(), largeur), largeur);
        lacherAxe(ty, velocityY, margeDeZoom(echelleVisee.get(), hauteur), hauteur);
      } else if (!canceled && doitFermerVisionneuse(ty.get(), velocityY, hauteur)) {
        flyOut(ty, glisse, velocityY, ty.get() < 0 ? -hauteur : hauteur, onFermer);
      } else {
        springTo(ty, 0, velocityY);
        springTo(glisse, 0, velocityY);
      }
    },
    onFinalize: () => {
      'worklet';
      const hasMoved = actif.get();
      actif.set(false);
      if (hasMoved || pince.get() || echelleVisee.get() <= SEUIL_ZOOM) return;
      recalerAxe(tx, margeDeZoom(echelleVisee.get(), largeur));
      recalerAxe(ty, margeDeZoom(echelleVisee.get(), hauteur));
    },
  });
}

function useDoubleTap(
  { largeur, hauteur, onZoom }: ViewerPage,
  { echelle, echelleVisee, tx, ty }: Pose,
  isZoomed: boolean,
) {
  return useTapGesture({
    // @ts-expect-error Only the detector declares it, but loses it in browsers at the next drawing.
    touchAction: touchActionOf(isZoomed),
    numberOfTaps: 2,
    maxDistance: SLOP,
    onActivate: ({ x, y }) => {
      'worklet';
      const zoomsIn = echelleVisee.get() <= SEUIL_ZOOM;
      const target = zoomsIn ? ECHELLE_DOUBLE_APPUI : ECHELLE_REPOS;
      echelleVisee.set(target);
      echelle.set(withTiming(target, ZOOM));
      tx.set(withTiming(borner((x - largeur / 2) * (1 - target), target, largeur), ZOOM));
      ty.set(withTiming(borner((y - hauteur / 2) * (1 - target), target, hauteur), ZOOM));
      scheduleOnRN(onZoom, zoomsIn);
    },
  });
}

/** Pinch, pan, double tap and the drag that closes, and the transform that they give the picture. */
export function usePageGestures(page: ViewerPage, isZoomed: boolean) {
  const echelle = useSharedValue(ECHELLE_REPOS);
  const echelleVisee = useSharedValue(ECHELLE_REPOS);
  const tx = useSharedValue(0);
  const ty = useSharedValue(0);
  const pince = useSharedValue(false);
  const pose = { echelle, echelleVisee, tx, ty, pince };
  const gesture = useSimultaneousGestures(
    usePinch(page, pose, isZoomed),
    usePan(page, pose, isZoomed),
    useDoubleTap(page, pose, isZoomed),
  );
  const transform = useAnimatedStyle(() => ({
    transform: [{ translateX: tx.get() }, { translateY: ty.get() }, { scale: echelle.get() }],
  }));
  return { gesture, transform };
}
