import { type RefObject, useRef } from 'react';
import type { LayoutChangeEvent } from 'react-native';
import type { LongListRef } from '#/ui/lists/LongList';

/** So near the end counts as being there. */
const SLACK = 48;
/** Changes of height that follow each other this closely are one movement. */
const MOVEMENT_MS = 400;

/**
 * The `onLayout` that keeps a list at its end while the keyboard takes its room. The list's own following is an
 * animation, which the keyboard outruns: it then believes that the member has scrolled up, and stops halfway.
 */
export function useEndKeptInView<Item>(listRef: RefObject<LongListRef<Item> | null>) {
  const last = useRef({ height: 0, followsUntil: 0 });
  return ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const { height, followsUntil } = last.current;
    last.current.height = layout.height;
    const list = listRef.current;
    if (!list || layout.height >= height) return;
    const end = list.getFirstItemOffset() + list.getChildContainerDimensions().height;
    const wasAtEnd = list.getAbsoluteLastScrollOffset() + height >= end - SLACK;
    if (!wasAtEnd && Date.now() > followsUntil) return;
    last.current.followsUntil = Date.now() + MOVEMENT_MS;
    list.getNativeScrollRef()?.scrollToEnd({ animated: false });
  };
}
