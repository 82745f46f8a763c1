import { useKeyboardHandler } from 'react-native-keyboard-controller';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';
import { lastKeyboardHeight, rememberKeyboardHeight } from './keyboardArea';

/** Follows the keyboard frame by frame on the UI thread. */
export function useKeyboardHeights() {
  const liveKb = useSharedValue(0);
  const rememberedKb = useSharedValue(lastKeyboardHeight());
  const follow = ({ height }: { height: number }) => {
    'worklet';
    liveKb.set(height);
  };
  useKeyboardHandler(
    {
      onMove: follow,
      onInteractive: follow,
      onEnd: ({ height }) => {
        'worklet';
        liveKb.set(height);
        if (height <= 0) return;
        rememberedKb.set(height);
        scheduleOnRN(rememberKeyboardHeight, height);
      },
    },
    [],
  );
  return { liveKb, rememberedKb };
}
