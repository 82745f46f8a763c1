import { memo, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { motion } from '#/design/motion/motion';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { ESPACES_V2 } from '#/design/tokens/layout';

/** A fixed drawing: it isn't computed from the sound. */
export const HAUTEURS_ONDE = [
  16, 13, 15, 19, 16, 9, 14, 13, 10, 13, 19, 17, 11, 17, 16, 9, 10, 17, 16, 11, 18, 18, 11, 11, 14, 13, 10, 18, 19, 13,
  14, 16, 12, 7, 16, 18, 13, 16, 19, 14,
];
const TALLEST = 19;
/** The share of its height that a bar loses in silence. */
const ABAISSE = 0.45;
const UNLIT = 0.38;

interface BarreOndeProps {
  hauteur: number;
  allumee: boolean;
  couleur: string;
  amplitude: SharedValue<number>;
  level: SharedValue<number>;
}

const BarreOnde = memo(function BarreOnde({ hauteur, allumee, couleur, amplitude, level }: BarreOndeProps) {
  const moving = useAnimatedStyle(() => ({
    transform: [{ scaleY: 1 - amplitude.get() * ABAISSE * (1 - (level.get() * hauteur) / TALLEST) }],
  }));
  return (
    <Animated.View
      style={[styles.bar, { height: hauteur, backgroundColor: couleur, opacity: allumee ? 1 : UNLIT }, moving]}
    />
  );
});

interface OndeSonoreProps {
  barres?: number;
  /** Counted from the left. */
  allumees: number;
  anime?: boolean;
  /** The live sound level, from 0 to 1. Without one nothing moves. */
  niveau?: number | null;
  couleur: string;
  testID?: string;
}

export const OndeSonore = memo(function OndeSonore({
  barres,
  allumees,
  anime = false,
  niveau = null,
  couleur,
  testID,
}: OndeSonoreProps) {
  const reduced = useMouvementReduit();
  const live = anime && !reduced && niveau !== null;
  const amplitude = useSharedValue(0);
  const level = useSharedValue(0);

  useEffect(() => {
    const curve = { duration: motion.duration.fast, easing: motion.easing.standard };
    amplitude.set(reduced ? 0 : withTiming(live ? 1 : 0, curve));
  }, [amplitude, live, reduced]);
  useEffect(() => {
    if (live) level.set(withTiming(niveau, { duration: motion.duration.instant, easing: motion.easing.linear }));
  }, [level, live, niveau]);

  return (
    <View aria-hidden style={styles.wave} testID={testID}>
      {HAUTEURS_ONDE.slice(0, barres).map((hauteur, place) => (
        <BarreOnde
          allumee={place < allumees}
          amplitude={amplitude}
          couleur={couleur}
          hauteur={hauteur}
          // biome-ignore lint/suspicious/noArrayIndexKey: a bar is its place in the drawing.
          key={place}
          level={level}
        />
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  wave: { flexDirection: 'row', alignItems: 'center', gap: ESPACES_V2.micro, height: 24 },
  bar: { width: ESPACES_V2.micro, borderRadius: ESPACES_V2.micro / 2 },
});
