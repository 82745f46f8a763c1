/** A share from 0 to 1; whatever isn't a number counts as none. */
export function clamp01(share: number | null | undefined) {
  'worklet';
  return Math.min(1, Math.max(0, share || 0));
}
