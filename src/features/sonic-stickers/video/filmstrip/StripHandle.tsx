/*
 * Draws one edge of the extract, which a finger drags and a screen reader moves in steps. `edge`
 * picks the label, the layout, the painted value and the kind of drag, so both handles share this
 * code. The drag writes to `bounds` and the animated style reads the painted time back from there,
 * so the handle moves without a new drawing. `ms` only feeds the spoken value.
 */
import { useTranslation } from 'react-i18next';
import { StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { secondes } from '#/core/format/amounts';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2, RAYONS_V2 } from '#/design/tokens/layout';
import { GUTTER, POIGNEE, RETRAIT, STRIP_HEIGHT, TRACK_TOP, xOn } from './geometry';
import { type DragEvents, useStripPan } from './stripGestures';
import type { Bounds, Edge, Track } from './stripValues';

/**
 * `sens` is a direction in time, not in length: 1 shortens the extract at its start and lengthens
 * it at its end.
 */
export type OnStep = (edge: Edge, sens: 1 | -1) => void;

interface StripHandleProps {
  edge: Edge;
  /** The screen's time for it, which is read aloud. */
  ms: number;
  track: Track;
  bounds: Bounds;
  events: DragEvents;
  onPas: OnStep;
}

/** How far into the window a finger still takes the handle. */
const REACH = ESPACES_V2.m;
/**
 * Only the outer corners are rounded; the inner side stays square against the window.
 */
const CORNER = RAYONS_V2.bouton;

/**
 * Before any translation, both inner edges stand at `GUTTER`, where the track begins: the start
 * handle ends there after `RETRAIT` and its own width, and the end handle starts there after
 * `REACH`. That is why `xOn` can move either one without a correction. Change `left` and the
 * paddings together.
 */
const LOOKS = {
  debut: {
    label: 'sonic.video.editor.startHandle',
    area: { left: 0, paddingLeft: RETRAIT, paddingRight: REACH },
    corners: { borderTopLeftRadius: CORNER, borderBottomLeftRadius: CORNER },
  },
  fin: {
    label: 'sonic.video.editor.endHandle',
    area: { left: GUTTER - REACH, paddingLeft: REACH, paddingRight: RETRAIT },
    corners: { borderTopRightRadius: CORNER, borderBottomRightRadius: CORNER },
  },
} as const;

/** Stands outside the window: its inner edge marks the time. */
export function StripHandle({ edge, ms, track, bounds, events, onPas }: StripHandleProps) {
  const { t } = useTranslation();
  const { encre, surEncre } = useRefonteV2();
  const { label, area, corners } = LOOKS[edge];
  const { largeurSV, vueCourante } = track;
  // The painted time, not the held one: it lets the handle give way past its limit and spring
  // back.
  const peintSV = edge === 'debut' ? bounds.debutPeintSV : bounds.finPeintSV;
  const pan = useStripPan(edge, track, bounds, events);
  const place = useAnimatedStyle(() => ({ transform: [{ translateX: xOn(vueCourante, largeurSV, peintSV.get()) }] }));
  // These names are the platform's own for an adjustable element. The handler below compares with
  // "increment" and takes anything else as a step back.
  const actions = [
    { name: 'increment', label: t('sonic.video.editor.later') },
    { name: 'decrement', label: t('sonic.video.editor.earlier') },
  ];
  return (
    <GestureDetector gesture={pan}>
      <Animated.View
        accessibilityActions={actions}
        accessibilityLabel={t(label)}
        accessibilityRole="adjustable"
        accessible
        aria-valuetext={secondes(ms / 1000)}
        onAccessibilityAction={({ nativeEvent }) => onPas(edge, nativeEvent.actionName === 'increment' ? 1 : -1)}
        style={[styles.area, area, place]}
        testID={`decoupeur-poignee-${edge}`}
      >
        <View style={[styles.handle, corners, { backgroundColor: encre }]}>
          <View style={[styles.grip, { backgroundColor: surEncre }]} />
        </View>
      </Animated.View>
    </GestureDetector>
  );
}

/**
 * The vertical padding leaves the handle exactly `TRACK_HEIGHT` tall, level with the window, while
 * the touch area keeps the strip's full height.
 */
const styles = StyleSheet.create({
  area: { position: 'absolute', top: 0, height: STRIP_HEIGHT, paddingVertical: TRACK_TOP },
  handle: { flex: 1, width: POIGNEE, alignItems: 'center', justifyContent: 'center', borderCurve: 'continuous' },
  grip: { width: 2, height: ESPACES_V2.xl, borderRadius: RAYONS_V2.rond },
});
