import { type RefObject, useRef } from 'react';
import { useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import type { LongListRef } from '#/ui/lists/LongList';

/** So near the end counts as being there. */
const SLACK = 4;
/** A scroll view stops at its end. The list's `scrollToEnd` gets there a few frames later. */
const BEYOND_THE_END = 10_000_000;

/**
 * Keeps a list at its end until it is scrolled up. The list's own following goes by the distance to the end: a rising
 * keyboard or a burst of messages outruns it, and it stops halfway.
 */
export function useEndKeptInView<Item>(listRef: RefObject<LongListRef<Item> | null>) {
  const isHeld = useRef(true);
  const wasHeld = useSharedValue(true);
  const lastOffset = useSharedValue(0);
  const hold = (value: boolean) => {
    isHeld.current = value;
  };

  const onScroll = useAnimatedScrollHandler(({ contentOffset: { y }, contentSize, layoutMeasurement }) => {
    // In a browser, a screen under another one has no size.
    if (layoutMeasurement.height === 0) return;
    const isAtEnd = y + layoutMeasurement.height >= contentSize.height - SLACK;
    const holds = isAtEnd || (wasHeld.get() && y >= lastOffset.get());
    lastOffset.set(y);
    if (holds === wasHeld.get()) return;
    wasHeld.set(holds);
    scheduleOnRN(hold, holds);
  });

  const onResize = () => {
    if (isHeld.current) listRef.current?.scrollToOffset({ offset: BEYOND_THE_END, animated: false });
  };

  return { onScroll, onResize };
}
