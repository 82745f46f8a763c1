import { useEffect, useState } from 'react';
import Animated, {
  type ScrollEvent,
  scrollTo,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN, scheduleOnUI } from 'react-native-worklets';
import { motion } from '#/design/motion/motion';
import { HEROS_V2 } from '#/features/event-detail/hero/herosV2';
import { hauteurDeLaBande, placeDeLaPhoto } from './heroGeometry';

/** The hero as it is scrolled away, pulled, or reduced to the bar. All of it moves without the script thread. */
export function useHeros(insetHaut: number, compact: boolean) {
  const compacte = insetHaut + HEROS_V2.compact;
  const hauteurMin = insetHaut + HEROS_V2.plein;
  const [contenu, setContenu] = useState(hauteurMin);
  const hauteurs = { pleine: Math.max(hauteurMin, contenu), compacte };
  const seuil = hauteurs.pleine - compacte;

  const [deplie, setDeplie] = useState(!compact);
  const [sousLaBarre, setSousLaBarre] = useState(false);
  const defilement = useSharedValue(0);
  const compaction = useSharedValue(compact ? 1 : 0);
  const estDessous = useSharedValue(false);

  if (compact && deplie) setDeplie(false);
  const vue = useAnimatedRef<Animated.ScrollView>();
  useEffect(() => {
    const arriver = (finished?: boolean) => {
      'worklet';
      if (finished && !compact) scheduleOnRN(setDeplie, true);
    };
    if (compact) {
      scheduleOnUI(() => {
        'worklet';
        scrollTo(vue, 0, 0, false);
      });
    }
    const { duration, easing } = motion;
    const doucement = withTiming(compact ? 1 : 0, { duration: duration.normal, easing: easing.emphasized }, arriver);
    // Scrolled under the bar, the hero was out of sight already.
    compaction.set(compact && estDessous.get() ? 1 : doucement);
  }, [compaction, compact, estDessous, vue]);

  const surDefilement = useAnimatedScrollHandler(({ contentOffset: { y } }: ScrollEvent) => {
    defilement.set(y);
    const dessous = y > seuil;
    if (dessous === estDessous.get()) return;
    estDessous.set(dessous);
    scheduleOnRN(setSousLaBarre, dessous);
  });

  /** Another tab begins at its beginning, however far the last one was read. */
  const revenirAuxOnglets = () =>
    scheduleOnUI(() => {
      'worklet';
      // Still under the bar, which keeps its title.
      if (defilement.get() > seuil) scrollTo(vue, 0, seuil + 1, false);
    });

  const styleBanniere = useAnimatedStyle(() => {
    const progres = compaction.get();
    // While it is whole, the band is as high as its words: nothing waits for them to be measured.
    return { height: progres > 0 ? hauteurDeLaBande(progres, hauteurs) : 'auto' };
  });
  const styleImage = useAnimatedStyle(() => {
    const { height, translateY } = placeDeLaPhoto(compaction.get(), defilement.get(), hauteurs);
    return { height, transform: [{ translateY }] };
  });
  const stylePlein = useAnimatedStyle(() => ({ opacity: 1 - compaction.get() }));
  const styleCompact = useAnimatedStyle(() => ({ opacity: compaction.get() }));

  return {
    /** For the scrolling page. */
    page: { ref: vue, onScroll: surDefilement, scrollEventThrottle: 16 },
    revenirAuxOnglets,
    sousLaBarre,
    hauteurCompacte: compacte,
    heros: {
      defilement,
      deplie,
      hauteurMin,
      reserveHaut: compacte,
      onHauteurContenu: setContenu,
      styleBanniere,
      styleImage,
      stylePlein,
      styleCompact,
    },
  };
}
