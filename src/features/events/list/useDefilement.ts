import { useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { ESPACES_V2 } from '#/design/tokens/layout';
import { useNavBarAutoHide } from '#/ui/navBar/useNavBarAutoHide';

/** What follows the list without the script thread: the tab bar, and the line that shows once it has left its top. */
export function useDefilement() {
  const filet = useSharedValue(0);
  const onScrollWorklet = (y: number) => {
    'worklet';
    filet.set(y > ESPACES_V2.xs ? 1 : 0);
  };
  const { proprietesScroll } = useNavBarAutoHide({ onScrollWorklet });
  const styleFilet = useAnimatedStyle(() => ({ opacity: filet.get() }));
  return { onDefiler: proprietesScroll.onScroll, styleFilet };
}
