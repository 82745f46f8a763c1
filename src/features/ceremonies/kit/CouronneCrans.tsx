import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { MID_GOLD, PALE_GOLD } from './gold';
import { notchLift, WAVE_MS } from './notchWave';
import { useLoop } from './useLoop';

const NOTCHES = Array.from({ length: 24 }, (_, index) => index);
const GRADIENT = [PALE_GOLD, MID_GOLD] as const;

function Cran({ index, rayon, horloge }: { index: number; rayon: number; horloge: SharedValue<number> }) {
  const length = index % 3 === 0 ? 13 : 8;
  const style = useAnimatedStyle(() => {
    const lift = notchLift(index, horloge.get());
    return {
      opacity: 0.5 + 0.5 * lift,
      transform: [{ rotate: `${index * 15}deg` }, { translateY: -(rayon + length / 2 + 9 * lift) }],
    };
  });
  return (
    <Animated.View style={[styles.cran, { height: length, top: -length / 2 }, style]}>
      <LinearGradient colors={GRADIENT} style={StyleSheet.absoluteFill} />
    </Animated.View>
  );
}

/** Notches round the middle of its parent, through which a wave runs. */
export function CouronneCrans({ rayon }: { rayon: number }) {
  const horloge = useLoop(WAVE_MS, { still: 0.7 });
  return (
    <View aria-hidden style={styles.centre}>
      {NOTCHES.map((index) => (
        <Cran horloge={horloge} index={index} key={index} rayon={rayon} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  centre: { position: 'absolute', left: '50%', top: '50%', pointerEvents: 'none' },
  cran: { position: 'absolute', left: -1, width: 2, borderRadius: 1, overflow: 'hidden' },
});
