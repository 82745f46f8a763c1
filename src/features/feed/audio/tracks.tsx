import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { Playback } from './playback';
import type { PlayerLook } from './playerLooks';
import { useTurnTaking } from './useTurnTaking';

const LINE = 3;

/** Where a finger is along a track, from 0 to 1. The thumb's middle stays half a thumb from either end. */
function shareAt(x: number, trackWidth: number, thumb: number) {
  'worklet';
  return trackWidth > 0 ? Math.min(1, Math.max(0, (x - thumb / 2) / trackWidth)) : 0;
}

function trackStyles({ thumb, track, line, ink }: PlayerLook) {
  const halfThumb = thumb / 2;
  const across = { left: halfThumb, right: halfThumb };
  return {
    area: [styles.area, { height: track }],
    line: [styles.line, across, { backgroundColor: line }],
    filled: [styles.line, styles.filled, across, { backgroundColor: ink }],
    thumb: [styles.thumb, { width: thumb, height: thumb, borderRadius: halfThumb, backgroundColor: ink }],
  };
}

/** Before the first touch, which sets the place where the finger leaves it. */
export function RestingTrack({ look, onSeek }: { look: PlayerLook; onSeek: (share: number) => void }) {
  const width = useRef(0);
  const drawn = trackStyles(look);
  return (
    <View
      onLayout={({ nativeEvent }) => {
        width.current = nativeEvent.layout.width;
      }}
      onResponderRelease={({ nativeEvent }) =>
        onSeek(shareAt(nativeEvent.locationX, width.current - look.thumb, look.thumb))
      }
      onStartShouldSetResponder={() => true}
      style={drawn.area}
      testID="audio-piste"
    >
      <View style={drawn.line} />
      <View style={drawn.thumb} />
    </View>
  );
}

export function LiveTrack({ look, playback, playerId }: { look: PlayerLook; playback: Playback; playerId: string }) {
  useTurnTaking(playback, playerId);
  const { thumb } = look;
  const { updateScrubTime, commitScrub } = playback;
  const progress = useSharedValue(playback.progress.read());
  const trackWidth = useSharedValue(0);
  const isDragging = useSharedValue(false);

  useEffect(() => playback.progress.subscribe(() => progress.set(playback.progress.read())), [playback, progress]);

  const follow = ({ x }: { x: number }) => {
    'worklet';
    if (trackWidth.get() <= 0) return;
    isDragging.set(true);
    progress.set(shareAt(x, trackWidth.get(), thumb));
    scheduleOnRN(updateScrubTime, progress.get());
  };
  const pan = usePanGesture({
    testID: 'audio-geste',
    minDistance: 0,
    onBegin: follow,
    onUpdate: follow,
    onFinalize: () => {
      'worklet';
      if (!isDragging.get()) return;
      isDragging.set(false);
      scheduleOnRN(commitScrub, progress.get());
    },
  });

  const filled = useAnimatedStyle(() => ({ transform: [{ scaleX: progress.get() }] }));
  const moved = useAnimatedStyle(() => ({ transform: [{ translateX: trackWidth.get() * progress.get() }] }));
  const drawn = trackStyles(look);

  return (
    <GestureDetector gesture={pan}>
      <View
        collapsable={false}
        onLayout={({ nativeEvent }) => trackWidth.set(Math.max(0, nativeEvent.layout.width - thumb))}
        style={drawn.area}
        testID="audio-piste"
      >
        <View style={drawn.line} />
        <Animated.View style={[drawn.filled, filled]} />
        <Animated.View style={[drawn.thumb, moved]} />
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  area: { justifyContent: 'center' },
  line: { position: 'absolute', height: LINE, borderRadius: LINE / 2, pointerEvents: 'none' },
  filled: { transformOrigin: 'left' },
  thumb: { pointerEvents: 'none' },
});
