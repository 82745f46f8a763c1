import type { LayoutChangeEvent } from 'react-native';
import { usePanGesture } from 'react-native-gesture-handler';
import {
  cancelAnimation,
  type SharedValue,
  scrollTo,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { reprendreElastique, ressortDeLacher } from './lacher';
import {
  franchitAuLacher,
  RESISTANCE_AU_DESSUS,
  SEUILS_FERMETURE,
  seuilDeFermeture,
  traineDeFeuille,
} from './lacherDuGeste';
import { laFeuilleSuitLeGeste } from './suiviDuGeste';
import { useDefilementDeFeuille } from './useDefilementDeFeuille';

/** How far down a finger goes before it pulls. */
export const ACTIVATION = 10;

export interface PositionDeFeuille {
  /** How far the finger holds the sheet from its place. */
  translateY: SharedValue<number>;
  /** How far its content is scrolled. */
  defilement: SharedValue<number>;
}

/**
 * The finger on a sheet: it pulls the sheet or scrolls what is in it. `defile` tells whether the sheet has a scroll
 * view of its own; `onLacher` hears the speed of a release that went far or fast enough to close.
 */
export function useGesteDeFeuille(
  { translateY, defilement }: PositionDeFeuille,
  defile: boolean,
  onLacher: (vitesse: number) => void,
  seuilDemande?: number,
) {
  const distance = seuilDemande ?? SEUILS_FERMETURE.feuille;
  const suitLeGeste = useSharedValue(true);
  const enTraine = useSharedValue(false);
  const departDoigt = useSharedValue(0);
  const departFeuille = useSharedValue(0);
  const hauteur = useSharedValue(0);
  const contenu = useDefilementDeFeuille(defilement);
  const { zone } = contenu;

  const pan = usePanGesture({
    testID: 'feuille-geste',
    activeOffsetY: ACTIVATION,
    simultaneousWith: contenu.geste,
    onBegin: ({ y }) => {
      'worklet';
      suitLeGeste.set(laFeuilleSuitLeGeste(defilement.get(), y));
      enTraine.set(false);
    },
    onActivate: ({ translationY }) => {
      'worklet';
      if (!suitLeGeste.get()) return;
      // Still on its way back from an earlier release, it is caught where it is.
      cancelAnimation(translateY);
      departDoigt.set(translationY);
      departFeuille.set(reprendreElastique(translateY.get(), 0, Number.POSITIVE_INFINITY, RESISTANCE_AU_DESSUS));
      enTraine.set(true);
    },
    onUpdate: ({ translationY }) => {
      'worklet';
      if (!enTraine.get()) return;
      translateY.set(traineDeFeuille(departFeuille.get() + translationY - departDoigt.get()));
      if (defile) scrollTo(zone, 0, 0, false);
    },
    onDeactivate: ({ velocityY, canceled }) => {
      'worklet';
      if (!enTraine.get()) return;
      enTraine.set(false);
      const ici = translateY.get();
      const seuil = seuilDeFermeture(hauteur.get(), distance);
      if (!canceled && franchitAuLacher(ici, velocityY, seuil)) scheduleOnRN(onLacher, velocityY);
      else translateY.set(withSpring(0, ressortDeLacher(ici, 0, canceled ? 0 : velocityY)));
    },
  });

  return {
    pan,
    contenu,
    style: useAnimatedStyle(() => ({ transform: [{ translateY: translateY.get() }] })),
    surHauteur: ({ nativeEvent }: LayoutChangeEvent) => hauteur.set(nativeEvent.layout.height),
  };
}
