import { clamp01 } from '#/core/clamp01';

export const DOT = 11;
export const HALF_DOT = DOT / 2;

/** The fraction that puts the centre of the dot under a touch. `travel` is how far the dot can move. */
export function fractionAt(x: number, travel: number) {
  'worklet';
  return clamp01((x - HALF_DOT) / travel);
}

export function fractionAfter(start: number, moved: number, travel: number) {
  'worklet';
  return clamp01(start + moved / travel);
}
