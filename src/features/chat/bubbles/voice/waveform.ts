export const TRACK_HEIGHT = 28;
export const BAR_WIDTH = 2;
const BAR_STEP = BAR_WIDTH + 2;
const LOWEST_BAR = 4;
/** Quieter than this, a recording is not blown up to the full height. */
const SILENCE = 0.04;

/** The height of each bar of a track, the loudest as high as the track. */
export function barHeights(levels: readonly number[], trackWidth: number): number[] {
  const known = levels.map((level) => (Number.isFinite(level) ? Math.min(1, Math.max(0, level)) : 0));
  const peak = known.reduce((highest, level) => Math.max(highest, level), SILENCE);
  const count = Math.ceil(trackWidth / BAR_STEP);
  return Array.from({ length: count }, (_, bar) => {
    const at = (bar * Math.max(0, known.length - 1)) / Math.max(1, count - 1);
    const [before, after] = [known[Math.floor(at)] ?? 0, known[Math.ceil(at)] ?? 0];
    const level = before + (after - before) * (at % 1);
    return Math.round(LOWEST_BAR + ((TRACK_HEIGHT - LOWEST_BAR) * level) / peak);
  });
}

/** All bars as one path, to be stroked with round ends. */
export const barsPath = (levels: readonly number[], trackWidth: number) =>
  barHeights(levels, trackWidth)
    .map(
      (height, bar) =>
        `M${bar * BAR_STEP + BAR_WIDTH / 2} ${(TRACK_HEIGHT - height + BAR_WIDTH) / 2}v${height - BAR_WIDTH}`,
    )
    .join('');
