import { useRef } from 'react';
import { type GestureResponderEvent, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import {
  ReduceMotion,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withSequence,
  withSpring,
  withTiming,
} from 'react-native-reanimated';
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

/** What a box shows while it is pressed, drawn on the UI thread. */
export function useRetourAppui({ echelle, opacite, delai = motion.appui.retourDiffere }: RetourAppui) {
  const scale = useSharedValue(1);
  const opacity = useSharedValue(1);
  const aBouge = useSharedValue(false);
  const press = useRef({ held: false, since: 0, wait: 0, brief: false, scaled: false });

  const styleOpacite = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  const styleEchelle = useAnimatedStyle(() => styleDeLEchelle(aBouge.get(), scale.get()));

  const cible = () => (mouvementReduit() ? undefined : echelle);
  const marquerEchelle = () => {
    if (!press.current.scaled) aBouge.set(true);
    press.current.scaled = true;
  };

  const enfoncer = (event?: GestureResponderEvent) => {
    const wait = typeof delai === 'function' ? delai(event) : delai;
    press.current = { ...press.current, held: true, since: Date.now(), wait, brief: false };
    const target = cible();
    if (target !== undefined) {
      marquerEchelle();
      const shrink = withTiming(target, ENFONCE);
      scale.set(wait > 0 ? withDelay(wait, shrink, ReduceMotion.Never) : shrink);
    }
    opacity.set(wait > 0 ? withDelay(wait, withTiming(opacite, IMMEDIAT), ReduceMotion.Never) : opacite);
  };

  // Platforms report the end of one press several times, and the last time late: the first one counts.
  const relacher = () => {
    const { held, since, wait, scaled } = press.current;
    if (!held) return;
    press.current.held = false;
    press.current.brief = wait > 0 && Date.now() - since < wait;
    if (scaled) scale.set(withSpring(1, RELACHE));
    opacity.set(withTiming(1, RETOUR));
  };

  /** A tap that ended before its feedback began shows it now. */
  const marquerAppuiBref = () => {
    if (!press.current.brief) return;
    press.current.brief = false;
    const target = cible();
    if (target !== undefined) {
      marquerEchelle();
      scale.set(withSequence(ReduceMotion.Never, withTiming(target, ENFONCE), withSpring(1, RELACHE)));
    }
    opacity.set(withSequence(ReduceMotion.Never, withTiming(opacite, IMMEDIAT), withTiming(1, RETOUR)));
  };

  return { styleOpacite, styleEchelle, enfoncer, relacher, marquerAppuiBref };
}
