import { type RefObject, useEffect } from 'react';
import type Animated from 'react-native-reanimated';
import {
  cancelAnimation,
  scrollTo,
  useAnimatedReaction,
  useAnimatedRef,
  useAnimatedScrollHandler,
  useSharedValue,
  withDecay,
} from 'react-native-reanimated';
import type { SceneProps } from '#/features/social/sceneProps';
import type { LongListRef } from '#/ui/lists/LongList';

export type ScrollListeners = Pick<SceneProps, 'onScrollWorklet' | 'onScrollEndWorklet'>;

/** Follows a list's scrolling, and scrolls it for a finger that has closed the drawer and goes on. */
export function useListRelay<Item>(
  list: RefObject<LongListRef<Item> | null>,
  { onScrollWorklet, onScrollEndWorklet }: ScrollListeners,
) {
  const scroller = useAnimatedRef<Animated.ScrollView>();
  const offset = useSharedValue(0);
  const offsetMax = useSharedValue(0);
  const pilote = useSharedValue(0);
  const piloteActif = useSharedValue(false);

  useEffect(
    () => void scroller(list.current?.getNativeScrollRef() as unknown as Animated.ScrollView),
    [list, scroller],
  );
  useAnimatedReaction(
    () => (piloteActif.get() ? pilote.get() : null),
    (y) => {
      if (y !== null) scrollTo(scroller, 0, y, false);
    },
  );

  const onScroll = useAnimatedScrollHandler({
    onScroll: ({ contentOffset, contentSize, layoutMeasurement }) => {
      offset.set(contentOffset.y);
      offsetMax.set(Math.max(0, contentSize.height - layoutMeasurement.height));
      onScrollWorklet(Math.max(0, contentOffset.y));
    },
    onEndDrag: () => onScrollEndWorklet(),
    onMomentumEnd: () => onScrollEndWorklet(),
  });

  const driveWorklet = (y: number) => {
    'worklet';
    pilote.set(y);
    piloteActif.set(true);
  };
  const releaseWorklet = () => {
    'worklet';
    cancelAnimation(pilote);
    piloteActif.set(false);
  };
  const coastWorklet = (velocity: number) => {
    'worklet';
    const onRest = (finished?: boolean) => {
      'worklet';
      if (!finished) return;
      piloteActif.set(false);
      onScrollEndWorklet();
    };
    pilote.set(withDecay({ velocity, clamp: [0, offsetMax.get()] }, onRest));
  };

  return { onScroll, offset, piloteActif, driveWorklet, releaseWorklet, coastWorklet };
}

export type ListRelay = ReturnType<typeof useListRelay>;
