import { type ReactNode, useEffect } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';

const FONDU = { duration: motion.duration.normal, easing: motion.easing.standard };

/** A layer over its parent that fades in once, when it is first shown. */
export function FonduEntrant({ entre, children, testID }: { entre: boolean; children: ReactNode; testID?: string }) {
  const fond = !useMouvementReduit() && entre;
  const opacite = useSharedValue(fond ? 0 : 1);
  useEffect(() => opacite.set(fond ? withTiming(1, FONDU) : 1), [fond, opacite]);
  const style = useAnimatedStyle(() => ({ opacity: opacite.get() }));
  return (
    <Animated.View style={[styles.couche, style]} testID={testID}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({ couche: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
