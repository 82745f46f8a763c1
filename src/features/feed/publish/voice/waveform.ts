export const BAR = { width: 2, gap: 2 };
export const DOT = 11;
export const HALF_DOT = DOT / 2;

const DEFAULT_LEVELS = Array.from({ length: 32 }, (_, place) => 0.3 + 0.4 * Math.abs(Math.sin(0.7 * place)));

/** The heights of as many bars as fit a track of this width. */
export function barHeights(waveform: readonly number[], width: number): number[] {
  const levels = waveform.length > 0 ? waveform : DEFAULT_LEVELS;
  const count = Math.max(8, Math.floor((width + BAR.gap) / (BAR.width + BAR.gap)));
  return Array.from({ length: count }, (_, bar) => {
    const place = (bar / (count - 1)) * (levels.length - 1);
    const [before = 0, after = before] = levels.slice(Math.floor(place));
    return Math.max(4, (before + (after - before) * (place % 1)) * 24);
  });
}
