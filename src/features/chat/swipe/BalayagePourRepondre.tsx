import { createContext, type ReactNode, use, useLayoutEffect, useState } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import Animated, { type AnimatedStyle, useAnimatedStyle } from 'react-native-reanimated';
import { Icon } from '#/ui/icon/Icon';
import { AUCUNE, arrowLook, avancement, LARGEUR_ACTION, NO_TOUCH } from './balayageDeListe';
import { SIDEWAYS_IS_OURS } from './rowTouch';
import type { Balayage } from './useBalayagePourRepondre';

const SwipeContext = createContext<Balayage | null>(null);

export const FournisseurBalayage = ({ value, children }: { value: Balayage; children: ReactNode }) => (
  <SwipeContext value={value}>{children}</SwipeContext>
);

/**
 * For a long press: takes the finger from the swipe, which would else answer the message under the open menu. False where
 * a row is being dragged: to a browser, a finger that pauses on its way is a long press, too.
 */
export function useTakeFinger() {
  const balayage = use(SwipeContext);
  return () => {
    if (balayage?.pris.get()) return false;
    balayage?.cible.set(NO_TOUCH);
    return true;
  };
}

interface Point {
  pageX: number;
  pageY: number;
}

/** A row that can be dragged to be answered. Until it is first touched, it follows nothing. */
export function RangeeGlissable({ id, children }: { id: string; children: ReactNode }) {
  const balayage = use(SwipeContext);
  const [touched, setTouched] = useState(false);
  const [shift, setShift] = useState<AnimatedStyle<ViewStyle>>();
  const report = (point: Point | undefined) => {
    if (!balayage || !point) return;
    balayage.cible.set({ id, x: point.pageX, y: point.pageY });
    setTouched(true);
  };
  // A report that stayed would be taken for that of whichever row comes to stand here.
  const withdraw = () => balayage?.cible.set(NO_TOUCH);
  return (
    <Animated.View
      onPointerDown={({ nativeEvent }) => report(nativeEvent)}
      onPointerUp={withdraw}
      onTouchCancel={withdraw}
      onTouchEnd={withdraw}
      onTouchStart={({ nativeEvent }) => report(nativeEvent.touches[0])}
      style={[SIDEWAYS_IS_OURS, shift]}
    >
      {children}
      {touched && balayage ? <Follower balayage={balayage} id={id} onStyle={setShift} /> : null}
    </Animated.View>
  );
}

interface FollowerProps {
  id: string;
  balayage: Balayage;
  onStyle: (style: AnimatedStyle<ViewStyle>) => void;
}

/** Makes the row's moving style. Wrapping the row in it instead would build the row anew under the finger. */
function Follower({ id, balayage: { actif, decalage }, onStyle }: FollowerProps) {
  const style = useAnimatedStyle(() => ({ transform: [{ translateX: actif.get() === id ? decalage.get() : 0 }] }));
  useLayoutEffect(() => onStyle(style), [onStyle, style]);
  return null;
}

/** The arrow that a dragged row uncovers: one for the list, at the height of the finger. */
export function IconeDeReponse({ couleur, gauche }: { couleur: string; gauche: number }) {
  const balayage = use(SwipeContext);
  const style = useAnimatedStyle(() => {
    if (!balayage || balayage.actif.get() === AUCUNE) {
      return { opacity: 0, transform: [{ translateY: -LARGEUR_ACTION }, { scale: 1 }] };
    }
    const { opacity, scale } = arrowLook(avancement(balayage.decalage.get()));
    return { opacity, transform: [{ translateY: balayage.hauteur.get() - LARGEUR_ACTION / 2 }, { scale }] };
  });
  return (
    <Animated.View aria-hidden style={[styles.arrow, { left: gauche }, style]}>
      <Icon color={couleur} name="arrow-undo-outline" size={20} weight="bold" />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  arrow: {
    position: 'absolute',
    top: 0,
    width: LARGEUR_ACTION,
    height: LARGEUR_ACTION,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
});
