import { type ReactNode, useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View, type ViewInstance } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedReaction, useAnimatedStyle } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { SEUIL_ACTUALISATION } from '#/features/status/tray/tiroirGeste';
import { useGesteNavigateur } from '#/ui/sheets/gesteNavigateur';
import { TOLERANCE_REPOS } from './useDrawerPan';
import type { StatusDrawer } from './useStatusDrawer';

type DrawerFrameProps = StatusDrawer['frame'] & {
  /** Where the list begins, under the chrome. */
  top: number;
  children: ReactNode;
};

const SPINNER = 20;

/** Holds a list raised by the drawer's travel, so that the tray's folded strip alone shows; opening lowers it. */
export function DrawerFrame({ geste, course, ouverture, actualise, top, children }: DrawerFrameProps) {
  const area = useRef<ViewInstance>(null);
  useGesteNavigateur(area, () => ouverture.get() > TOLERANCE_REPOS);
  const lowered = useAnimatedStyle(() => ({ transform: [{ translateY: ouverture.get() }] }));
  return (
    <View ref={area} style={styles.area}>
      <GestureDetector gesture={geste} touchAction="pan-y">
        <View collapsable={false} style={styles.area}>
          <Animated.View style={[styles.frame, { top: -course }, lowered]}>{children}</Animated.View>
        </View>
      </GestureDetector>
      <Spinner actualise={actualise} course={course} ouverture={ouverture} top={top} />
    </View>
  );
}

/** In the middle of the gap that a stretch opens. It turns only while that gap is there. */
function Spinner({ course, ouverture, actualise, top }: Omit<DrawerFrameProps, 'geste' | 'children'>) {
  const { texteTertiaire } = useRefonteV2();
  const [isStretched, setStretched] = useState(false);
  useAnimatedReaction(
    () => ouverture.get() > course + TOLERANCE_REPOS,
    (now, before) => {
      if (now !== (before ?? false)) scheduleOnRN(setStretched, now);
    },
  );
  const centred = useAnimatedStyle(() => {
    const stretch = Math.max(0, ouverture.get() - course);
    return {
      opacity: actualise.get() ? 1 : Math.min(1, stretch / SEUIL_ACTUALISATION),
      transform: [{ translateY: (stretch - SPINNER) / 2 }],
    };
  });
  return (
    <Animated.View aria-hidden style={[styles.spinner, { top }, centred]}>
      {isStretched ? <ActivityIndicator color={texteTertiaire} size="small" testID="tiroir-actualisation" /> : null}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  area: { flex: 1, overflow: 'hidden' },
  frame: { position: 'absolute', left: 0, right: 0, bottom: 0 },
  spinner: { position: 'absolute', left: 0, right: 0, height: SPINNER, pointerEvents: 'none' },
});
