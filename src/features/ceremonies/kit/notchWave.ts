export const WAVE_MS = 3600;
const STAGGER_MS = 50;

/** How far a notch stands out, from 0 to 1, while the wave runs round the crown. */
export function notchLift(index: number, clock: number) {
  'worklet';
  const p = (((clock - (index * STAGGER_MS) / WAVE_MS) % 1) + 1) % 1;
  return p < 0.16 ? p / 0.16 : Math.max(0, 1 - (p - 0.16) / 0.18);
}
