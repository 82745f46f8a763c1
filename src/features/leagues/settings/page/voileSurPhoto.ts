import { clamp01 } from '#/core/clamp01';

const FADE = 72;
const UNMEASURED_BAND_SHARE = 0.3;
const EARLIEST_DARKENING = 0.42;
const TOP_OPACITY = 0.58;
const BOTTOM_OPACITY = 0.86;
const STEPS = 8;

const adoucir = (x: number) => clamp01(x) ** 2 * (3 - 2 * clamp01(x));

const progress = (position: number, from: number, to: number) =>
  adoucir((position - from) / Math.max(0.001, to - from));

const stepsBetween = (from: number, to: number) =>
  Array.from({ length: STEPS }, (_, step) => from + ((to - from) * (step + 1)) / STEPS);

/** Dark behind the buttons at the top and the name at the bottom, clear between them. */
export function voileSurPhoto(height: number, topBand: number) {
  const reference = height > topBand ? height : topBand / UNMEASURED_BAND_SHARE;
  const bandEnd = topBand / reference;
  const fadeEnd = Math.min(1, (topBand + FADE) / reference);
  const darkening = Math.max(EARLIEST_DARKENING, bandEnd);
  const positions = new Set([0, bandEnd, 1, ...stepsBetween(bandEnd, fadeEnd), ...stepsBetween(darkening, 1)]);
  const arrets = [...positions].filter((position) => position >= 0 && position <= 1).sort((a, b) => a - b);
  const couleurs = arrets.map((position) => {
    const top = TOP_OPACITY * (1 - progress(position, bandEnd, fadeEnd));
    const bottom = BOTTOM_OPACITY * progress(position, darkening, 1);
    return `rgba(12,13,15,${Number(Math.max(top, bottom).toFixed(3))})`;
  });
  return { couleurs, arrets };
}
