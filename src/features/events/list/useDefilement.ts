import { useAnimatedScrollHandler, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { ESPACES_V2 } from '#/design/tokens/layout';

/** The line that shows once the list has left its top. It follows without the script thread. */
export function useDefilement() {
  const filet = useSharedValue(0);
  const onDefiler = useAnimatedScrollHandler(({ contentOffset }) => filet.set(contentOffset.y > ESPACES_V2.xs ? 1 : 0));
  const styleFilet = useAnimatedStyle(() => ({ opacity: filet.get() }));
  return { onDefiler, styleFilet };
}
