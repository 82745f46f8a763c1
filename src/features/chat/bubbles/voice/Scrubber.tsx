import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { Easing, useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { motion } from '#/design/motion/motion';
import type { PlaybackStatus, Track } from '#/platform/player';
import { PROGRESS_EVERY_MS } from '#/platform/player/types';
import { Bars, type BarsProps } from './Bars';
import { DOT, fractionAfter, fractionAt, HALF_DOT } from './scrub';
import { TRACK_HEIGHT } from './waveform';

interface ScrubberProps extends BarsProps {
  track: Track;
  duration: number;
  /** The whole second under the dot while it is dragged, then null. */
  updateScrubBar: (second: number | null) => void;
  commitScrub: (fraction: number) => void;
}

const GLIDE = { duration: PROGRESS_EVERY_MS, easing: Easing.linear };
const LONG_PRESS_MS = motion.duration.longPress;
/** A finger that goes up or down scrolls the list. */
const SIDEWAYS: [number, number] = [-4, 4];
const UPRIGHT: [number, number] = [-10, 10];

const playedOf = ({ position }: PlaybackStatus, duration: number) =>
  duration > 0 ? Math.min(1, position / duration) : 0;

/** The played bars and the dot, over the track of a message that has been touched. */
export function Scrubber({ track, duration, updateScrubBar, commitScrub, ...bars }: ScrubberProps) {
  const trackWidth = bars.width - DOT;
  const progressSV = useSharedValue(playedOf(track.status(), duration));
  const startProgress = useSharedValue(0);
  const isDragging = useSharedValue(false);
  const toldSecond = useSharedValue(-1);
  const touchedAt = useSharedValue(0);

  useEffect(
    () =>
      track.subscribe((status) => {
        if (isDragging.get()) return;
        const played = playedOf(status, duration);
        progressSV.set(status.phase === 'playing' ? withTiming(played, GLIDE) : played);
      }),
    [track, duration, progressSV, isDragging],
  );

  const show = (fraction: number) => {
    'worklet';
    progressSV.set(fraction);
    const second = Math.floor(fraction * duration);
    if (second === toldSecond.get()) return;
    toldSecond.set(second);
    scheduleOnRN(updateScrubBar, second);
  };

  const drag = usePanGesture({
    testID: 'vocal-glisse',
    activeOffsetX: SIDEWAYS,
    failOffsetY: UPRIGHT,
    onBegin: () => {
      'worklet';
      touchedAt.set(performance.now());
    },
    onActivate: ({ x, translationX }) => {
      'worklet';
      // Held that long, it has opened the message's menu: what the finger does now is no drag.
      if (performance.now() - touchedAt.get() > LONG_PRESS_MS) return;
      isDragging.set(true);
      startProgress.set(fractionAt(x - translationX, trackWidth));
      show(fractionAt(x, trackWidth));
    },
    onUpdate: ({ translationX }) => {
      'worklet';
      if (isDragging.get()) show(fractionAfter(startProgress.get(), translationX, trackWidth));
    },
    // Also when the system took the drag away.
    onFinalize: () => {
      'worklet';
      if (!isDragging.get()) return;
      isDragging.set(false);
      toldSecond.set(-1);
      scheduleOnRN(commitScrub, progressSV.get());
      scheduleOnRN(updateScrubBar, null);
    },
  });

  const played = useAnimatedStyle(() => ({ width: HALF_DOT + trackWidth * progressSV.get() }));
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: trackWidth * progressSV.get() }] }));

  return (
    <GestureDetector gesture={drag} touchAction="pan-y">
      <View collapsable={false} style={styles.over}>
        <Animated.View style={[styles.played, played]}>
          <View style={{ width: bars.width }}>
            <Bars {...bars} />
          </View>
        </Animated.View>
        <Animated.View style={[styles.dot, { backgroundColor: bars.ink }, moved]} testID="vocal-point" />
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  over: { ...StyleSheet.absoluteFill, justifyContent: 'center' },
  played: { height: TRACK_HEIGHT, overflow: 'hidden', pointerEvents: 'none' },
  dot: { position: 'absolute', left: 0, width: DOT, height: DOT, borderRadius: HALF_DOT, pointerEvents: 'none' },
});
