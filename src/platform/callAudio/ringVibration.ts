/**
 * The library plays a pattern once. After the first wait, what follows is repeated for as long as the phone rings: it
 * begins with a vibration and ends with a wait.
 */
export function ringVibration([wait = 0, ...beat]: readonly number[], seconds: number) {
  const beatMs = beat.reduce((sum, ms) => sum + ms, 0);
  return [wait, ...Array.from({ length: Math.ceil((seconds * 1000) / beatMs) }, () => beat).flat()];
}
