export const DOT = 11;
export const HALF_DOT = DOT / 2;

function clamp01(value: number) {
  'worklet';
  return Math.min(1, Math.max(0, value));
}

/** The fraction that puts the centre of the dot under a touch. `travel` is how far the dot can move. */
export function fractionAt(x: number, travel: number) {
  'worklet';
  return clamp01((x - HALF_DOT) / travel);
}

export function fractionAfter(start: number, moved: number, travel: number) {
  'worklet';
  return clamp01(start + moved / travel);
}
