/*
 * Lays the frames, the extract's window, its two handles and the playhead over one another, and
 * links them to the screen. The screen's view and extract go into shared values, which the
 * gestures write and the animated styles read on the UI thread. A drag is reported through the
 * events, and the screen answers with a new `extrait`. All the parts share one `track` and one
 * `bounds`, which is how a drag on one part keeps the others still.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { GestureDetector, useExclusiveGestures } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { OBSIDIENNE, SUR_IMAGE_V2 } from '#/design/tokens/surfaceColors';
import type { Extrait } from '#/features/sonic-stickers/video/extrait';
import type { VueDeBande } from '#/features/sonic-stickers/video/vueDeBande';
import { GUTTER, POIGNEE, RETRAIT, STRIP_HEIGHT, TRACK_HEIGHT, TRACK_TOP, xOn } from './geometry';
import { type OnStep, StripHandle } from './StripHandle';
import { StripTrack } from './StripTrack';
import { type DragEvents, useSeekTap, useStripPan } from './stripGestures';
import { useBounds, useTrack } from './stripValues';

interface BandeDeDecoupeProps extends DragEvents {
  uri: string | null;
  dureeMs: number;
  /** The screen keeps what a drag reports and gives it back here. */
  extrait: Extrait;
  vue: VueDeBande;
  /** Where the video plays. */
  tempsSV: SharedValue<number>;
  onAller: (ms: number) => void;
  /** A screen reader moves a handle. */
  onPas: OnStep;
}

/**
 * Half of this width is taken off the playhead's left, so that its middle marks the time and not
 * its edge.
 */
const TETE = 4;

/** The filmstrip on which the extract is chosen. Nothing in it is drawn again while a finger moves. */
export const BandeDeDecoupe = memo(function BandeDeDecoupe(props: BandeDeDecoupeProps) {
  const { uri, dureeMs, extrait, vue, tempsSV, onGlisseDebut, onGlisse, onGlisseFin, onAller, onPas } = props;
  const { track, vueVignettes } = useTrack(vue);
  const bounds = useBounds(extrait, dureeMs);
  const { largeurSV, vueCourante } = track;
  const { debutPeintSV, finPeintSV } = bounds;
  const events = { onGlisseDebut, onGlisse, onGlisseFin };
  // The order is the priority: the tap waits until the drag has failed, which happens when the
  // finger lifts before it has gone 6 points sideways. The tap needs the painted start because its
  // x counts from the window's left edge, not the track's.
  const fenetre = useExclusiveGestures(
    useStripPan('corps', track, bounds, events),
    useSeekTap(track, onAller, debutPeintSV),
  );

  // `xOn` counts from the track's edge, but the window is placed in the strip, where the track
  // begins `GUTTER` further in.
  const selection = useAnimatedStyle(() => {
    const left = xOn(vueCourante, largeurSV, debutPeintSV.get());
    return { left: GUTTER + left, width: Math.max(0, xOn(vueCourante, largeurSV, finPeintSV.get()) - left) };
  });
  // The strip doesn't clip its children, so a time outside the view is hidden, or the line would
  // run over the gutters and beyond. It also stays hidden until the track has been measured.
  const playhead = useAnimatedStyle(() => {
    const { debutMs, finMs } = vueCourante.get();
    const ms = tempsSV.get();
    return {
      opacity: ms >= debutMs && ms <= finMs && largeurSV.get() > 0 ? 1 : 0,
      transform: [{ translateX: xOn(vueCourante, largeurSV, ms) }],
    };
  });

  // Later children lie on top. The handles come after the window so that they win the touch where
  // their areas reach into it; the playhead comes last but lets touches through.
  return (
    <View style={styles.strip} testID="decoupeur-bande">
      <StripTrack
        debutPeintSV={debutPeintSV}
        finPeintSV={finPeintSV}
        onAller={onAller}
        track={track}
        uri={uri}
        vueVignettes={vueVignettes}
      />
      <GestureDetector gesture={fenetre}>
        <Animated.View style={[styles.window, selection]} testID="decoupeur-fenetre" />
      </GestureDetector>
      <StripHandle bounds={bounds} edge="debut" events={events} ms={extrait.debutMs} onPas={onPas} track={track} />
      <StripHandle bounds={bounds} edge="fin" events={events} ms={extrait.finMs} onPas={onPas} track={track} />
      <Animated.View style={[styles.playhead, playhead]}>
        <View style={styles.playheadLine} />
      </Animated.View>
    </View>
  );
});

/**
 * The margins allow for the room inside the strip: with the track's own top margin, the visible
 * gap above it is `ESPACES_V2.m`, and on each side the track stands two handle widths in.
 */
const styles = StyleSheet.create({
  strip: { height: STRIP_HEIGHT, marginTop: ESPACES_V2.m - TRACK_TOP, marginHorizontal: POIGNEE - RETRAIT },
  window: {
    position: 'absolute',
    top: TRACK_TOP,
    height: TRACK_HEIGHT,
    borderTopWidth: 3,
    borderBottomWidth: 3,
    borderColor: SUR_IMAGE_V2.texte,
  },
  playhead: {
    position: 'absolute',
    top: 0,
    left: GUTTER - TETE / 2,
    width: TETE,
    height: STRIP_HEIGHT,
    alignItems: 'center',
    borderRadius: RAYONS_V2.rond,
    backgroundColor: OBSIDIENNE.surTexte,
    pointerEvents: 'none',
  },
  playheadLine: { flex: 1, width: 2, borderRadius: RAYONS_V2.rond, backgroundColor: SUR_IMAGE_V2.texte },
});
