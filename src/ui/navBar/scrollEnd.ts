/** A phone reports the end of a scroll itself. */
export function atScrollEnd(_settleWorklet: () => void) {
  'worklet';
}
