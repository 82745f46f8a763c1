import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import Animated, { useAnimatedStyle } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { keyboardAreaHeight } from './keyboardArea';
import { useKeyboardHeights } from './useKeyboardHeights';

interface Props {
  holdsPlace: boolean;
  isSearching: boolean;
  /** The panel. */
  children?: ReactNode;
}

/** The composer rides on this: as high as the keyboard, or as the panel that takes the keyboard's place. */
export function UnderComposer({ holdsPlace, isSearching, children }: Props) {
  const { bottom: bottomInset } = useSafeAreaInsets();
  const { liveKb, rememberedKb } = useKeyboardHeights();
  const size = useAnimatedStyle(() => {
    const area = { liveKb: liveKb.get(), rememberedKb: rememberedKb.get(), holdsPlace, isSearching, bottomInset };
    return {
      height: keyboardAreaHeight(area) + bottomInset,
      paddingBottom: Math.max(isSearching ? area.liveKb : 0, bottomInset),
    };
  });
  return <Animated.View style={[styles.area, size]}>{children}</Animated.View>;
}

const styles = StyleSheet.create({ area: { overflow: 'hidden' } });
