/*
 * Shows the frames in a row, veils what lies outside the extract and turns a tap into a seek. It
 * also measures the track: its layout writes `largeurSV`, from which the window, the handles, the
 * playhead and the drags work out their places, and which is zero until then. Two views meet here,
 * the one the frames were taken for and the one drawn at this moment.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { RAYONS_V2 } from '#/design/tokens/layout';
import { borner } from '#/features/sonic-stickers/video/extrait';
import { useBandeDeVignettes } from '#/features/sonic-stickers/video/thumbnails';
import type { VueDeBande } from '#/features/sonic-stickers/video/vueDeBande';
import { Hachures } from '#/ui/bars/Hachures';
import { OptimizedImage } from '#/ui/images/OptimizedImage';
import { GUTTER, TRACK_HEIGHT, TRACK_TOP, xOn } from './geometry';
import { useSeekTap } from './stripGestures';
import type { Track } from './stripValues';

interface StripTrackProps {
  uri: string | null;
  track: Track;
  /** What the thumbnails were taken for: they stretch while the view glides away from it. */
  vueVignettes: VueDeBande;
  debutPeintSV: SharedValue<number>;
  finPeintSV: SharedValue<number>;
  onAller: (ms: number) => void;
}

/** The video's frames, veiled outside the extract. */
export const StripTrack = memo(function StripTrack(props: StripTrackProps) {
  const { uri, track, vueVignettes, debutPeintSV, finPeintSV, onAller } = props;
  const { largeurSV, vueCourante } = track;
  const { secondaire, voile } = useRefonteV2();
  // An entry may be null while its frame is missing. The hatching stays behind the row until there
  // are entries and none of them is null.
  const vignettes = useBandeDeVignettes(uri, vueVignettes);
  // Without a painted start, the tap's x is read from the track's left edge.
  const appui = useSeekTap(track, onAller);

  // At rest both views are the same and the row fills the track. During a glide the row may be
  // wider than the track or begin left of it, and the track clips the rest.
  const row = useAnimatedStyle(() => {
    const left = xOn(vueCourante, largeurSV, vueVignettes.debutMs);
    return { left, width: Math.max(0, xOn(vueCourante, largeurSV, vueVignettes.finMs) - left) };
  });
  // A start left of the view would give a negative width, so the veil stops at zero.
  const before = useAnimatedStyle(() => ({ width: Math.max(0, xOn(vueCourante, largeurSV, debutPeintSV.get())) }));
  // The right side is fixed and only the left moves. An end past the view puts it at the full
  // width, which leaves no veil; an end before the view puts it at 0, which veils the whole track.
  const after = useAnimatedStyle(() => ({
    left: borner(xOn(vueCourante, largeurSV, finPeintSV.get()), 0, largeurSV.get()),
  }));

  // `collapsable={false}` keeps a native view on Android for the gesture to attach to. The layers
  // inside take no touches, so a tap anywhere on the track reaches it.
  return (
    <GestureDetector gesture={appui}>
      <View
        aria-hidden
        collapsable={false}
        onLayout={({ nativeEvent }) => largeurSV.set(nativeEvent.layout.width)}
        style={[styles.track, { backgroundColor: secondaire }]}
        testID="decoupeur-piste"
      >
        {vignettes.length === 0 || vignettes.includes(null) ? (
          <Hachures immobile style={StyleSheet.absoluteFill} testID="decoupeur-attente" />
        ) : null}
        <Animated.View style={[styles.layer, styles.row, row]}>
          {vignettes.map((image, slot) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a cell is its place in the row.
            <View key={slot} style={styles.cell}>
              {image ? <OptimizedImage height="100%" uri={image} width="100%" /> : null}
            </View>
          ))}
        </Animated.View>
        <Animated.View style={[styles.layer, { left: 0, backgroundColor: voile }, before]} />
        <Animated.View style={[styles.layer, { right: 0, backgroundColor: voile }, after]} />
      </View>
    </GestureDetector>
  );
});

const styles = StyleSheet.create({
  track: {
    height: TRACK_HEIGHT,
    marginTop: TRACK_TOP,
    marginHorizontal: GUTTER,
    borderRadius: RAYONS_V2.bouton,
    borderCurve: 'continuous',
    overflow: 'hidden',
  },
  layer: { position: 'absolute', top: 0, bottom: 0, pointerEvents: 'none' },
  row: { flexDirection: 'row' },
  cell: { flex: 1 },
});
