import { createContext, type ReactNode, use, useRef } from 'react';
import { View, type ViewInstance } from 'react-native';

/** A row that can be swiped, and what its swipe needs to draw it. */
export interface Swipeable {
  view: ViewInstance | null;
  row: ReactNode;
  onDefier: () => void;
  testID: string | undefined;
}

/** Tells the list which of its rows the finger is on. */
export const TouchedRow = createContext<(row: Swipeable) => void>(() => {});

interface Props {
  onDefier: () => void;
  testID?: string;
  children: ReactNode;
}

/** A row that challenges its friend when it is swiped to the left. The gesture is the list's: see `ChallengeSwipe`. */
export function RangeeBalayee({ onDefier, testID, children }: Props) {
  const touch = use(TouchedRow);
  const view = useRef<ViewInstance>(null);
  const tellTouch = () => {
    touch({ view: view.current, row: children, onDefier, testID });
    return false;
  };
  return (
    <View collapsable={false} onStartShouldSetResponderCapture={tellTouch} ref={view} testID={testID}>
      {children}
    </View>
  );
}
