import { usePanGesture } from 'react-native-gesture-handler';
import { cancelAnimation, type SharedValue, scrollTo, useSharedValue, withSpring } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { cranAuLacher } from './cransDeFeuille';
import { bornerElastique } from './elan';
import { reprendreElastique, ressortDeLacher } from './lacher';
import { RESISTANCE_AU_DESSUS } from './lacherDuGeste';
import { laFeuilleSuitLeGeste } from './suiviDuGeste';
import { useDefilementDeFeuille } from './useDefilementDeFeuille';
import { ACTIVATION } from './useGesteDeFeuille';

interface GesteACrans {
  hauteur: SharedValue<number>;
  crans: readonly number[];
  fermable: boolean;
  defile: boolean;
  /** Released, it is on its way to this resting place; -1 is closed. */
  onLacher: (index: number) => void;
  onArrivee: (vers: number) => void;
}

/** The finger on a sheet with several resting places. Below the highest one it pulls; there it scrolls first. */
export function useGesteACrans({ hauteur, crans, fermable, defile, onLacher, onArrivee }: GesteACrans) {
  const defilement = useSharedValue(0);
  const suitLeGeste = useSharedValue(true);
  const enTraine = useSharedValue(false);
  const departDoigt = useSharedValue(0);
  const departFeuille = useSharedValue(0);
  const contenu = useDefilementDeFeuille(defilement);
  const { zone } = contenu;
  const haut = crans.at(-1) ?? 0;
  const bas = fermable ? 0 : (crans[0] ?? 0);

  /** At its highest place a finger that goes up scrolls what is in the sheet. */
  const prend = (translation: number) => {
    'worklet';
    return suitLeGeste.get() && !(translation <= 0 && defile && hauteur.get() >= haut - 1);
  };
  const saisir = (translation: number) => {
    'worklet';
    cancelAnimation(hauteur);
    departDoigt.set(translation);
    departFeuille.set(reprendreElastique(hauteur.get(), bas, haut, RESISTANCE_AU_DESSUS));
    enTraine.set(true);
  };

  const pan = usePanGesture({
    testID: 'feuille-geste',
    activeOffsetY: [-ACTIVATION, ACTIVATION],
    simultaneousWith: contenu.geste,
    onBegin: ({ y }) => {
      'worklet';
      suitLeGeste.set(laFeuilleSuitLeGeste(defilement.get(), y));
      enTraine.set(false);
    },
    onActivate: ({ translationY }) => {
      'worklet';
      if (prend(translationY)) saisir(translationY);
    },
    onUpdate: ({ translationY }) => {
      'worklet';
      if (!enTraine.get()) {
        if (!prend(translationY)) return;
        saisir(translationY);
      }
      const tiree = departFeuille.get() - translationY + departDoigt.get();
      hauteur.set(bornerElastique(tiree, bas, haut, RESISTANCE_AU_DESSUS));
      if (defile) scrollTo(zone, 0, 0, false);
    },
    onDeactivate: ({ velocityY, canceled }) => {
      'worklet';
      if (!enTraine.get()) return;
      enTraine.set(false);
      const ici = hauteur.get();
      const vitesse = canceled ? 0 : velocityY;
      const vers = cranAuLacher(ici, vitesse, crans, fermable && !canceled);
      scheduleOnRN(onLacher, crans.indexOf(vers));
      hauteur.set(
        withSpring(vers, ressortDeLacher(ici, vers, -vitesse), (finie) => {
          'worklet';
          if (finie) scheduleOnRN(onArrivee, vers);
        }),
      );
    },
  });
  return { pan, contenu };
}
