import { useEffect, useEffectEvent, useRef, useState, useSyncExternalStore } from 'react';
import type { ViewInstance } from 'react-native';
import { useWindowDimensions } from 'react-native';
import type Animated from 'react-native-reanimated';
import {
  cancelAnimation,
  Easing,
  useAnimatedReaction,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useAnimeAuPremierPlan } from '#/design/motion/useAuPremierPlan';
import { useScreenReader } from '#/design/tokens/useScreenReader';
import { visibleALEcran } from '#/ui/motion/mesurerVue';
import { placeRail, releaseRail } from './placeRail';
import { arretDeLaUne, DEFILEMENT_UNE, faireTourner } from './turning';

const COURBE = Easing.bezier(0.45, 0, 0.2, 1);

/** Moves the rail from the UI thread, and says on which page it rests. */
function useConduite(nombre: number, largeur: number) {
  const rail = useAnimatedRef<Animated.ScrollView>();
  const [page, setPage] = useState(0);
  const position = useSharedValue(0);
  const pilote = useSharedValue(false);
  const doigt = useSharedValue(false);

  useAnimatedReaction(
    () => position.get(),
    (x) => {
      if (pilote.get() && !doigt.get()) placeRail(rail, x);
    },
  );

  const poser = (index: number) => {
    'worklet';
    const surLaCopie = nombre > 1 && index >= nombre;
    if (surLaCopie) placeRail(rail, 0);
    releaseRail(rail);
    scheduleOnRN(setPage, surLaCopie ? 0 : index);
  };

  function conduire(depart: number, vers: number, duration: number) {
    const arrivee = vers * largeur;
    pilote.set(true);
    position.set(depart);
    position.set(
      withTiming(arrivee, { duration, easing: COURBE }, (achevee) => {
        if (!achevee) return;
        pilote.set(false);
        placeRail(rail, arrivee);
        poser(vers);
      }),
    );
  }

  /** Answers whether a move was under way. */
  function ceder() {
    const enRoute = pilote.get();
    doigt.set(true);
    cancelAnimation(position);
    pilote.set(false);
    releaseRail(rail);
    return enRoute;
  }

  // A browser doesn't tell when a fling ends: the rail is at rest when it stands on a page.
  const onScroll = useAnimatedScrollHandler(({ contentOffset: { x } }) => {
    const index = Math.round(x / largeur);
    if (!pilote.get() && Math.abs(x - index * largeur) < 1) poser(index);
  });

  return {
    rail,
    page: Math.max(0, Math.min(page, nombre - 1)),
    onScroll,
    conduire,
    ceder,
    lacher: () => doigt.set(false),
    recaler: () => conduire(position.get(), Math.round(position.get() / largeur), DEFILEMENT_UNE.recalage),
  };
}

interface Contact {
  doigt: boolean;
  glisse: boolean;
  /** A touch has stopped the rail between two pages. */
  interrompu: boolean;
  dernier: number;
  recalage?: ReturnType<typeof setTimeout>;
}

/** The carousel's life: it turns by itself until a finger comes. */
export function useRailDeLaUne(nombre: number) {
  const { width, height } = useWindowDimensions();
  const largeur = Math.max(1, width);
  const { rail, page, onScroll, conduire, ceder, lacher, recaler } = useConduite(nombre, largeur);
  const cadre = useRef<ViewInstance>(null);
  const contact = useRef<Contact>({ doigt: false, glisse: false, interrompu: false, dernier: 0 });
  const arrete = useSyncExternalStore(arretDeLaUne.subscribe, arretDeLaUne.read);
  const lecteur = useScreenReader();
  const permis = useAnimeAuPremierPlan() && !lecteur && nombre > 1 && width > 0 && !arrete;

  const tourner = useEffectEvent(() => conduire(page * largeur, page + 1, DEFILEMENT_UNE.duree));
  // biome-ignore lint/correctness/useExhaustiveDependencies: other pages, or another width, start the wait afresh.
  useEffect(() => {
    if (!permis) return;
    return faireTourner({
      estTenu: () => contact.current.doigt || contact.current.glisse,
      dernierContact: () => contact.current.dernier,
      estVisible: () => visibleALEcran(cadre.current, height),
      tourner: () => tourner(),
    });
  }, [permis, nombre, width, height]);
  useEffect(() => () => clearTimeout(contact.current.recalage), []);

  const noter = (change: Partial<Contact>) => Object.assign(contact.current, change);
  function prendre() {
    if (permis) arretDeLaUne.set(true);
    return ceder();
  }
  function reposer() {
    const { doigt, glisse, interrompu } = contact.current;
    if (doigt || glisse) return;
    lacher();
    noter({ interrompu: false });
    if (interrompu) recaler();
  }

  const toucher = {
    ref: cadre,
    onTouchStart: () => noter({ doigt: true, interrompu: prendre() || contact.current.interrompu }),
    onTouchEnd: () => {
      noter({ doigt: false, dernier: Date.now() });
      reposer();
    },
    onTouchCancel: () => {
      clearTimeout(contact.current.recalage);
      noter({ doigt: false, dernier: Date.now(), recalage: setTimeout(reposer, DEFILEMENT_UNE.annulation) });
    },
  };
  const defiler = {
    ref: rail,
    onScroll,
    onScrollBeginDrag: () => {
      prendre();
      noter({ glisse: true, interrompu: false });
    },
    onScrollEndDrag: () => {
      noter({ glisse: false, dernier: Date.now() });
      lacher();
    },
  };
  return { page, largeur, toucher, defiler };
}
