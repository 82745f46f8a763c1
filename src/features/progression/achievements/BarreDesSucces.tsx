import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withDelay, withTiming } from 'react-native-reanimated';
import { useMouvementReduit } from '#/design/motion/useMouvementReduit';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MOUVEMENT_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { decalageDesSegments, segmentsDesSucces } from './segments';

interface BarreDesSuccesProps {
  debloques: number;
  total: number;
  /** What a screen reader says; without it the bar is only a decoration. */
  libelle?: string;
}

function Segment({ allume, rang, decalage }: { allume: boolean; rang: number; decalage: number }) {
  const { or, piste } = useRefonteV2();
  const lightsUp = !useMouvementReduit() && allume;
  const brightness = useSharedValue(lightsUp ? 0 : 1);
  useEffect(() => {
    const rise = { duration: MOUVEMENT_V2.graphe.pointGrossit };
    brightness.set(lightsUp ? withDelay(rang * decalage, withTiming(1, rise)) : 1);
  }, [brightness, lightsUp, rang, decalage]);
  const light = useAnimatedStyle(() => ({ opacity: 0.25 + 0.75 * brightness.get() }));
  return <Animated.View style={[styles.segment, { backgroundColor: allume ? or : piste }, light]} />;
}

export function BarreDesSucces({ debloques, total, libelle }: BarreDesSuccesProps) {
  const { segments, allumes } = segmentsDesSucces(debloques, total);
  if (segments === 0) return null;
  const decalage = decalageDesSegments(allumes);
  const places = Array.from({ length: segments }, (_, place) => place);
  return (
    <View
      {...(libelle
        ? { accessible: true, accessibilityRole: 'image', accessibilityLabel: libelle }
        : { 'aria-hidden': true })}
      style={styles.bar}
      testID="succes-segments"
    >
      {places.map((place) => (
        <Segment allume={place < allumes} decalage={decalage} key={place} rang={place} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: 3 },
  segment: { flex: 1, height: ESPACES_V2.m, borderRadius: RAYONS_V2.pastille / 2 },
});
