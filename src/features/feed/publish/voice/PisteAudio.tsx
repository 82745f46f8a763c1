import { memo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, useCompetingGestures, usePanGesture, useTapGesture } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { clamp01 } from '#/core/clamp01';
import { BAR, barHeights, DOT, HALF_DOT } from './waveform';

const HEIGHT = 28;

const Bars = memo(function Bars({ waveform, width, ink }: { waveform: readonly number[]; width: number; ink: string }) {
  return (
    <View style={[styles.bars, { width }]}>
      {barHeights(waveform, width).map((height, place) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a bar is its place.
        <View key={place} style={[styles.bar, { height, backgroundColor: ink }]} />
      ))}
    </View>
  );
});

interface Props {
  waveform: readonly number[];
  /** The played share. A finger moves it without the script thread. */
  progress: SharedValue<number>;
  lu: string;
  nonLu: string;
  beginScrub: () => void;
  commitScrub: (share: number) => void;
}

/** A sound as bars that fill as it plays, with a dot to drag. */
export function PisteAudio({ waveform, progress, lu, nonLu, beginScrub, commitScrub }: Props) {
  const [width, setWidth] = useState(0);
  const travel = Math.max(0, width - DOT);
  const follow = ({ x }: { x: number }) => {
    'worklet';
    if (travel > 0) progress.set(clamp01((x - HALF_DOT) / travel));
  };
  const drag = usePanGesture({
    activeOffsetX: [-8, 8],
    failOffsetY: [-12, 12],
    onActivate: (touch) => {
      'worklet';
      follow(touch);
      scheduleOnRN(beginScrub);
    },
    onUpdate: follow,
    onDeactivate: () => {
      'worklet';
      scheduleOnRN(commitScrub, progress.get());
    },
  });
  const tap = useTapGesture({
    maxDistance: 12,
    onActivate: (touch) => {
      'worklet';
      follow(touch);
      scheduleOnRN(commitScrub, progress.get());
    },
  });
  const gesture = useCompetingGestures(drag, tap);
  const played = useAnimatedStyle(() => ({ width: HALF_DOT + travel * progress.get() }));
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: travel * progress.get() }] }));
  return (
    <GestureDetector gesture={gesture} touchAction="pan-y">
      <View aria-hidden onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)} style={styles.track}>
        {width > 0 ? (
          <>
            <Bars ink={nonLu} waveform={waveform} width={width} />
            <Animated.View style={[styles.played, played]}>
              <Bars ink={lu} waveform={waveform} width={width} />
            </Animated.View>
            <Animated.View style={[styles.dot, { backgroundColor: lu }, moved]} />
          </>
        ) : null}
      </View>
    </GestureDetector>
  );
}

const laid = { position: 'absolute', left: 0, pointerEvents: 'none' } as const;
const styles = StyleSheet.create({
  track: { flex: 1, height: HEIGHT },
  bars: { ...laid, flexDirection: 'row', alignItems: 'center', gap: BAR.gap, height: HEIGHT, overflow: 'hidden' },
  bar: { width: BAR.width, borderRadius: 1 },
  played: { ...laid, height: HEIGHT, overflow: 'hidden' },
  dot: { ...laid, top: (HEIGHT - DOT) / 2, width: DOT, height: DOT, borderRadius: HALF_DOT },
});
