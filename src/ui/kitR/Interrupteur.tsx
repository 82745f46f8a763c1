/*
 * Draws a track and a knob that slides when actif changes. The position lives in a shared value,
 * which the effect moves and the animated style reads. It takes no press and is hidden from screen
 * readers, so the parent must carry the role and the state.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { ReduceMotion, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { useRefonte } from '#/design/theme/ModeRefonte';

const PISTE = { largeur: 46, hauteur: 26, retrait: 2 };
const CURSEUR = 22;
/**
 * The knob travels 46 - 22 - 2 * 2 = 20, which leaves the same gap of 2 at either end.
 */
export const COURSE = PISTE.largeur - CURSEUR - 2 * PISTE.retrait;
/**
 * With ReduceMotion.Never the slide plays even when the system asks for less motion.
 */
const GLISSE = { duration: motion.duration.fast, reduceMotion: ReduceMotion.Never };

/** The picture of a switch. What it switches, the row around it says. */
export function Interrupteur({ actif }: { actif: boolean }) {
  const set = useRefonte();
  const cible = actif ? COURSE : 0;
  // Starts at its goal, so the first drawing shows no slide.
  const x = useSharedValue(cible);
  useEffect(() => x.set(withTiming(cible, GLISSE)), [x, cible]);
  const place = useAnimatedStyle(() => ({ transform: [{ translateX: x.get() }] }));
  return (
    <View aria-hidden style={[styles.piste, { backgroundColor: actif ? set.vert : set.interrupteurInactif }]}>
      <Animated.View
        style={[styles.curseur, { backgroundColor: set.curseurInterrupteur, shadowColor: set.ombre }, place]}
        testID="interrupteur-r-curseur"
      />
    </View>
  );
}

export default Interrupteur;

const styles = StyleSheet.create({
  piste: {
    width: PISTE.largeur,
    height: PISTE.hauteur,
    borderRadius: PISTE.hauteur / 2,
    padding: PISTE.retrait,
  },
  curseur: {
    width: CURSEUR,
    height: CURSEUR,
    borderRadius: CURSEUR / 2,
    shadowOpacity: 0.2,
    shadowRadius: 2,
    shadowOffset: { width: 0, height: 1 },
    elevation: 2,
  },
});
