import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import Animated, { ReduceMotion, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { motion } from '#/design/motion/motion';

interface VoileProps {
  actif: boolean;
  couleur: string;
  style?: StyleProp<ViewStyle>;
}

// A fade moves nothing, and without it nobody would see which message is meant.
const MONTE = { duration: motion.duration.instant, reduceMotion: ReduceMotion.Never };
const TOMBE = { duration: motion.duration.normal, easing: motion.easing.standard, reduceMotion: ReduceMotion.Never };

function Voile({ actif, couleur, style, onEteint }: VoileProps & { onEteint: () => void }) {
  const opacite = useSharedValue(0);
  useEffect(() => {
    const fini = (jusquAuBout?: boolean) => {
      'worklet';
      if (jusquAuBout) scheduleOnRN(onEteint);
    };
    opacite.set(actif ? withTiming(1, MONTE) : withTiming(0, TOMBE, fini));
  }, [actif, opacite, onEteint]);
  const fondu = useAnimatedStyle(() => ({ opacity: opacite.get() }));
  return (
    <Animated.View style={[styles.voile, { backgroundColor: couleur }, style, fondu]} testID="voile-surbrillance" />
  );
}

/** Lights a bubble up, and is gone once it has faded. `pour` names the message: a recycled row starts afresh. */
export function VoileDeSurbrillance({ pour = '', ...voile }: VoileProps & { pour?: string }) {
  const [montrePour, montrer] = useState(voile.actif ? pour : null);
  const eteindre = () => montrer(null);
  if (voile.actif && montrePour !== pour) montrer(pour);
  return montrePour === pour ? <Voile {...voile} onEteint={eteindre} /> : null;
}

const styles = StyleSheet.create({ voile: { ...StyleSheet.absoluteFill, pointerEvents: 'none' } });
