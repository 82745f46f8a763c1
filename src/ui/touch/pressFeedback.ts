import { useRef, useState } from 'react';
import { type GestureResponderEvent, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { makeMutable, ReduceMotion, withSequence, withSpring, withTiming } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { mouvementReduit } from '#/design/motion/useMouvementReduit';

// Dimming stays under reduced motion, and a press in a list has to wait then too.
const TOUJOURS = { reduceMotion: ReduceMotion.Never };
const ENFONCE = { duration: motion.duration.instant, easing: motion.easing.standard, ...TOUJOURS };
const RELACHE = { ...motion.spring.lacher, ...TOUJOURS };
const IMMEDIAT = { duration: 0, ...TOUJOURS };
const RETOUR = { duration: 150, ...TOUJOURS };

export function styleDeLEchelle(aBouge: boolean, echelle: number): ViewStyle {
  'worklet';
  return aBouge ? { transform: [{ scale: echelle }] } : {};
}

export function opaciteDuStyle(style: StyleProp<ViewStyle>): number {
  const opacity = StyleSheet.flatten(style)?.opacity;
  return typeof opacity === 'number' ? opacity : 1;
}

interface RetourAppui {
  /** The scale while pressed. Without it the box keeps its size. */
  echelle?: number;
  opacite: number;
  /** In milliseconds, or a function of the press that gives them. */
  delai?: number | ((event?: GestureResponderEvent) => number);
}

function creerValeurs() {
  const scale = makeMutable(1);
  const opacity = makeMutable(1);
  return { scale, opacity, styleOpacite: { opacity }, styleEchelle: { transform: [{ scale }] } };
}

type Valeurs = ReturnType<typeof creerValeurs>;

interface Appui {
  held: boolean;
  /** Its feedback is still to come. */
  waiting: boolean;
  timer?: ReturnType<typeof setTimeout>;
}

/**
 * What a box shows while it is pressed, drawn on the UI thread. Most boxes are never touched: the values and the styles
 * come with the first press that shows, so not with a finger that only scrolls.
 */
export function useRetourAppui({ echelle, opacite, delai = motion.appui.retourDiffere }: RetourAppui) {
  const [styles, setStyles] = useState<Partial<Pick<Valeurs, 'styleOpacite' | 'styleEchelle'>>>();
  const press = useRef<Appui>(null);
  const valeurs = useRef<Valeurs>(null);

  const cible = () => (mouvementReduit() ? undefined : echelle);

  const preparer = () => {
    const made = valeurs.current ?? creerValeurs();
    valeurs.current = made;
    const target = cible();
    setStyles((shown) => (target === undefined ? (shown ?? { styleOpacite: made.styleOpacite }) : made));
    return { ...made, target };
  };

  const montrer = () => {
    if (press.current) press.current.waiting = false;
    const { scale, opacity, target } = preparer();
    if (target !== undefined) scale.set(withTiming(target, ENFONCE));
    opacity.set(opacite);
  };

  const enfoncer = (event?: GestureResponderEvent) => {
    clearTimeout(press.current?.timer);
    const wait = typeof delai === 'function' ? delai(event) : delai;
    const timer = wait > 0 ? setTimeout(montrer, wait) : undefined;
    press.current = { held: true, waiting: true, timer };
    if (timer === undefined) montrer();
  };

  // Platforms report the end of one press several times, and the last time late: the first one counts.
  const relacher = () => {
    if (!press.current?.held) return;
    clearTimeout(press.current.timer);
    press.current.held = false;
    valeurs.current?.scale.set(withSpring(1, RELACHE));
    valeurs.current?.opacity.set(withTiming(1, RETOUR));
  };

  /** A tap that ended before its feedback began shows it now. */
  const marquerAppuiBref = () => {
    if (!press.current?.waiting) return;
    press.current.waiting = false;
    const { scale, opacity, target } = preparer();
    if (target !== undefined) {
      scale.set(withSequence(ReduceMotion.Never, withTiming(target, ENFONCE), withSpring(1, RELACHE)));
    }
    opacity.set(withSequence(ReduceMotion.Never, withTiming(opacite, IMMEDIAT), withTiming(1, RETOUR)));
  };

  return {
    styleOpacite: styles?.styleOpacite,
    styleEchelle: styles?.styleEchelle,
    enfoncer,
    relacher,
    marquerAppuiBref,
  };
}
