import type { LayoutChangeEvent } from 'react-native';
import { useNativeGesture } from 'react-native-gesture-handler';
import type Animated from 'react-native-reanimated';
import { type SharedValue, useAnimatedRef, useAnimatedScrollHandler, useSharedValue } from 'react-native-reanimated';
import { defilementBorne } from './suiviDuGeste';

export type DefilementDeFeuille = ReturnType<typeof useDefilementDeFeuille>;

/** The scroll view in a sheet, as the finger on the sheet has to know it: how far it is scrolled, and its gesture. */
export function useDefilementDeFeuille(defilement: SharedValue<number>) {
  const contenu = useSharedValue(0);
  const visible = useSharedValue(0);
  const zone = useAnimatedRef<Animated.ScrollView>();
  const geste = useNativeGesture({ disallowInterruption: true, shouldCancelWhenOutside: false });
  const onScroll = useAnimatedScrollHandler(({ contentOffset }) => {
    defilement.set(contentOffset.y);
  });
  // Content that got shorter may have left an offset behind that it can't have any more.
  const borner = () => defilement.set(defilementBorne(defilement.get(), contenu.get(), visible.get()));
  return {
    zone,
    geste,
    props: {
      ref: zone,
      onScroll,
      onContentSizeChange: (_: number, height: number) => {
        contenu.set(height);
        borner();
      },
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => {
        visible.set(nativeEvent.layout.height);
        borner();
      },
      bounces: false,
      overScrollMode: 'never',
      scrollEventThrottle: 16,
      showsVerticalScrollIndicator: false,
      keyboardShouldPersistTaps: 'handled',
      // A keyboard scrolls it even when nothing in it takes the focus.
      tabIndex: 0,
    } as const,
  };
}
