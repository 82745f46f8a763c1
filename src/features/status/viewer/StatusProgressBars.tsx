import { useEffect, useEffectEvent, useRef } from 'react';
import { I18nManager, StyleSheet, View } from 'react-native';
import Animated, {
  cancelAnimation,
  ReduceMotion,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { lineaire } from '#/design/motion/curves';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, MESURES_V2 } from '#/design/tokens/layout';
import { GEOMETRIE_STATUT } from '#/features/status/kit/geometry';

interface StatusProgressBarsProps {
  count: number;
  currentIndex: number;
  progress: SharedValue<number>;
  color: string;
  trackColor: string;
}

function Segment({ index, currentIndex, progress, color, trackColor }: StatusProgressBarsProps & { index: number }) {
  const part = useAnimatedStyle(() => {
    const scaleX = index === currentIndex ? progress.get() : Number(index < currentIndex);
    return { transform: [{ scaleX }] };
  });
  return (
    <View style={[styles.piste, { backgroundColor: trackColor }]}>
      <Animated.View style={[styles.plein, { backgroundColor: color }, part]} testID={`segment-${index}`} />
    </View>
  );
}

const StatusProgressBars = (props: StatusProgressBarsProps) => (
  <View style={styles.barres}>
    {[...Array(props.count).keys()].map((index) => (
      <Segment {...props} index={index} key={index} />
    ))}
  </View>
);

interface MinuterieProps extends Pick<StatusProgressBarsProps, 'count' | 'currentIndex'> {
  dureeMs: number;
  enPause: boolean;
  onFin: () => void;
}

/** The bars, with the time of one status running in them. A new key starts it anew. */
export function Minuterie({ dureeMs, enPause, onFin, ...barres }: MinuterieProps) {
  const p = useRefonteV2();
  const progress = useSharedValue(0);
  const ecoule = useRef(0);
  const finir = useEffectEvent(onFin);

  useEffect(() => {
    if (enPause) return;
    const debut = Date.now();
    // The end may be told just after a tap has moved on: it would skip a status.
    let court = true;
    const signaler = () => court && finir();
    // This is a clock, not a motion: reduced, it would end at once.
    const reste = {
      duration: Math.max(0, dureeMs - ecoule.current),
      easing: lineaire,
      reduceMotion: ReduceMotion.Never,
    };
    progress.set(
      withTiming(1, reste, (finie) => {
        'worklet';
        if (finie) scheduleOnRN(signaler);
      }),
    );
    return () => {
      court = false;
      ecoule.current += Date.now() - debut;
      cancelAnimation(progress);
    };
  }, [enPause, dureeMs, progress]);

  return <StatusProgressBars {...barres} color={p.texte} progress={progress} trackColor={p.piste} />;
}

const styles = StyleSheet.create({
  barres: {
    flexDirection: 'row',
    gap: ESPACES_V2.xs,
    paddingVertical: GEOMETRIE_STATUT.progression,
    paddingHorizontal: MESURES_V2.marge,
  },
  piste: { flex: 1, height: 3, borderRadius: 2, overflow: 'hidden' },
  plein: { flex: 1, transformOrigin: I18nManager.isRTL ? 'right' : 'left' },
});
