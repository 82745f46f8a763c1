import type { GestureResponderEvent } from 'react-native';
import { noteTouch } from './tapRun';

const FEED = {
  // Asked before any control hears of the touch: some answer as the finger lands.
  onStartShouldSetResponderCapture: ({ nativeEvent }: GestureResponderEvent) => {
    noteTouch(nativeEvent.pageX, nativeEvent.pageY, nativeEvent.timestamp);
    return false;
  },
};

/** For the view at the root: touches rise to it from every screen and window. */
export const useTouchFeed = () => FEED;
