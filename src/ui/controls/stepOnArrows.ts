import type { ViewProps } from 'react-native';

const STEPS: Record<string, 1 | -1 | undefined> = { ArrowRight: 1, ArrowUp: 1, ArrowLeft: -1, ArrowDown: -1 };

/** The `onKeyDown` of an adjustable view: a keyboard's arrows do what a screen reader's two actions do. */
export const stepOnArrows =
  (onStep: (step: 1 | -1) => void): ViewProps['onKeyDown'] =>
  (event) => {
    const step = STEPS[event.nativeEvent.key];
    if (!step) return;
    event.preventDefault();
    onStep(step);
  };
