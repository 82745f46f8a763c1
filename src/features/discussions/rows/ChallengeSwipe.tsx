import { type ReactNode, useRef, useState } from 'react';
import { useTranslation } from 'react-i18next';
import { type GestureResponderEvent, StyleSheet, View } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import Animated, { type SharedValue, useAnimatedStyle } from 'react-native-reanimated';
import { useRefonteV2 } from '#/design/theme/ModeRefonte';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { Icon } from '#/ui/icon/Icon';
import { mesurerVue } from '#/ui/motion/mesurerVue';
import { TexteV2 } from '#/ui/text/TexteV2';
import { vibrer } from '#/ui/touch/vibrer';
import { DEPART_DEFIER, SEUIL_DEFIER } from './discussionRowDefier';
import { type Swipeable, TouchedRow } from './RangeeBalayee';
import { type SwipeMotion, useSwipePan } from './useSwipePan';

interface Swiped extends Swipeable {
  top: number;
  height: number;
}

interface Props {
  /** How far the list has been scrolled. */
  offset: SharedValue<number>;
  children: ReactNode;
}

/**
 * Lets each `RangeeBalayee` of a list be swiped to the left, and always come back. One gesture serves all rows: the
 * swiped one is drawn a second time, over its place, so that a row at rest costs no more than any other.
 */
export function ChallengeSwipe({ offset, children }: Props) {
  const touched = useRef<Swipeable | null>(null);
  const touchedAt = useRef(0);
  const swiping = useRef<Swipeable | null>(null);
  const [swiped, setSwiped] = useState<Swiped | null>(null);

  const begin = (listTop: number) => {
    const row = touched.current;
    swiping.current = row;
    if (!row) return setSwiped(null);
    void mesurerVue(row.view).then((place) => {
      if (place && swiping.current === row) setSwiped({ ...row, top: place.y - listTop, height: place.hauteur });
    });
  };
  const end = () => {
    swiping.current = null;
    setSwiped(null);
  };
  const arm = () => vibrer('cranDefier');
  const challenge = () => swiping.current?.onDefier();
  const { geste, isSwipeable, ...motion } = useSwipePan(swiped, offset, { begin, arm, end, challenge });
  const touch = (row: Swipeable | null) => {
    touched.current = row;
  };

  return (
    <GestureDetector gesture={geste} touchAction="pan-y">
      <View
        collapsable={false}
        // Takes the touch from the row once it is a swipe: a browser leaves it there, to become a long press.
        onMoveShouldSetResponderCapture={({ nativeEvent }: GestureResponderEvent) =>
          touched.current !== null && touchedAt.current - nativeEvent.pageX >= DEPART_DEFIER
        }
        onStartShouldSetResponderCapture={({ nativeEvent }: GestureResponderEvent) => {
          touchedAt.current = nativeEvent.pageX;
          touched.current = null;
          // The touch goes down to the row before anything else runs.
          queueMicrotask(() => isSwipeable.set(touched.current !== null));
          return false;
        }}
        style={styles.list}
      >
        <TouchedRow value={touch}>{children}</TouchedRow>
        {swiped && <SwipedRow {...swiped} {...motion} onTouch={() => touch(swiping.current)} />}
      </View>
    </GestureDetector>
  );
}

function SwipedRow({
  top,
  height,
  row,
  testID,
  position,
  beat,
  scrolled,
  onTouch,
}: Swiped & SwipeMotion & { onTouch: () => void }) {
  const { t } = useTranslation();
  const { encre, surEncre, page } = useRefonteV2();
  const follows = useAnimatedStyle(() => ({ transform: [{ translateY: -scrolled.get() }] }));
  const uncovered = useAnimatedStyle(() => ({ opacity: position.get() < 0 ? 1 : 0 }));
  const beats = useAnimatedStyle(() => ({ transform: [{ scale: beat.get() }] }));
  const shift = useAnimatedStyle(() => ({ transform: [{ translateX: position.get() }] }));
  const keepTouch = () => {
    onTouch();
    return false;
  };
  return (
    <Animated.View
      aria-hidden
      onStartShouldSetResponderCapture={keepTouch}
      style={[styles.frame, { top, height }, follows]}
    >
      <Animated.View
        style={[StyleSheet.absoluteFill, { backgroundColor: encre }, uncovered]}
        testID={testID && `${testID}-panneau`}
      >
        <View style={styles.label}>
          <Animated.View style={beats}>
            <Icon color={surEncre} name="flash" size={18} />
          </Animated.View>
          <TexteV2 adjustsFontSizeToFit couleur={surEncre} maxFontSizeMultiplier={1} numberOfLines={1} typo="bouton">
            {t('social.challenge')}
          </TexteV2>
        </View>
      </Animated.View>
      <Animated.View style={[{ backgroundColor: page }, shift]}>{row}</Animated.View>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  frame: { position: 'absolute', left: 0, right: 0, overflow: 'hidden' },
  label: {
    flex: 1,
    width: SEUIL_DEFIER,
    alignSelf: 'flex-end',
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: ESPACES_V2.m,
  },
});
