import { GestureStateManager, usePanGesture } from 'react-native-gesture-handler';
import { cancelAnimation, type SharedValue, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import {
  decision,
  destinationAuLacher,
  etatDeDepart,
  PLACE_ACTUALISATION,
  pasDuDoigt,
  vitesseDuTiroir,
} from '#/features/status/tray/tiroirGeste';
import { vitesseFraiche } from '#/ui/navBar/scrollSpeed';
import type { DrawerOpening } from './useDrawerOpening';
import type { ListRelay } from './useListRelay';

/** Up to so many points, the drawer counts as closed and the list as at its top. */
export const TOLERANCE_REPOS = 0.5;

interface Drawer {
  course: number;
  ouvrable: boolean;
  actualise: SharedValue<boolean>;
  onActualiser: () => void;
}

/** The finger on the list: the drawer takes a pull at the top and any vertical move while it is open. */
export function useDrawerPan(
  { course, ouvrable, actualise, onActualiser }: Drawer,
  { ouverture, doigtSurTiroir, poserTiroirWorklet }: DrawerOpening,
  { offset, piloteActif, driveWorklet, releaseWorklet, coastWorklet }: ListRelay,
) {
  const contact = useSharedValue({ x: 0, y: 0 });
  const etat = useSharedValue(etatDeDepart(0, 0));
  const doigt = useSharedValue({ y: 0, a: 0 });
  const offsetDeDepart = useSharedValue(0);

  return usePanGesture({
    // @ts-expect-error Only the detector declares it, but loses it in browsers at the next drawing.
    touchAction: 'pan-y',
    testID: 'tiroir-geste',
    manualActivation: true,
    onTouchesDown: ({ numberOfTouches, allTouches: [finger] }) => {
      'worklet';
      if (numberOfTouches !== 1 || !finger) return;
      contact.set({ x: finger.absoluteX, y: finger.absoluteY });
      releaseWorklet();
    },
    onTouchesMove: ({ handlerTag, allTouches: [finger] }) => {
      'worklet';
      if (doigtSurTiroir.get() || !finger) return;
      const choix = decision({
        dx: finger.absoluteX - contact.get().x,
        dy: finger.absoluteY - contact.get().y,
        ouvert: ouverture.get() > TOLERANCE_REPOS,
        enHaut: offset.get() <= TOLERANCE_REPOS,
        ouvrable,
      });
      if (choix === 'prendre') GestureStateManager.activate(handlerTag);
      if (choix === 'laisser') GestureStateManager.fail(handlerTag);
    },
    onActivate: ({ absoluteY }) => {
      'worklet';
      cancelAnimation(ouverture);
      doigtSurTiroir.set(true);
      etat.set(etatDeDepart(ouverture.get(), course));
      doigt.set({ y: absoluteY, a: performance.now() });
      offsetDeDepart.set(offset.get());
    },
    onUpdate: ({ absoluteY }) => {
      'worklet';
      const delta = absoluteY - doigt.get().y;
      if (delta === 0) return;
      const suivant = pasDuDoigt(etat.get(), delta, course);
      doigt.set({ y: absoluteY, a: performance.now() });
      etat.set(suivant);
      ouverture.set(suivant.ouverture);
      if (suivant.defilement > 0 || piloteActif.get()) driveWorklet(offsetDeDepart.get() + suivant.defilement);
    },
    onDeactivate: ({ velocityY, canceled }) => {
      'worklet';
      doigtSurTiroir.set(false);
      // A finger that has come to rest is still reported with the speed of its last move.
      const vitesse = canceled ? 0 : vitesseFraiche(velocityY, performance.now() - doigt.get().a);
      const ici = ouverture.get();
      if (piloteActif.get() && ici <= 0) return coastWorklet(-vitesse);
      releaseWorklet();
      const { cible, actualiser } = destinationAuLacher(ici, course, !canceled && !actualise.get(), vitesse);
      const ouvert = actualiser ? course + PLACE_ACTUALISATION : course;
      poserTiroirWorklet(cible === 'replie' ? 0 : ouvert, vitesseDuTiroir(ici, course, vitesse));
      if (!actualiser) return;
      actualise.set(true);
      scheduleOnRN(onActualiser);
    },
    onFinalize: () => {
      'worklet';
      doigtSurTiroir.set(false);
    },
  });
}
