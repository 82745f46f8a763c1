import { queryOptions } from '@tanstack/react-query';
import { queryKeys } from '#/core/cache/queryKeys';
import type { Pixel } from './bmp';
import { versHsl } from './imageColors';
import { lireRendition } from './tinyRendition';

const BINS = 36;
const RADIAN = Math.PI / 180;

export const rvbaDesPixels = (pixels: readonly Pixel[], alphas?: readonly number[] | null) =>
  Uint8Array.from(pixels.flatMap((pixel, index) => [...pixel, alphas?.[index] ?? 255]));

/**
 * The hue that most of the vivid pixels share, in whole degrees, or null for a picture that is nearly grey. Hues are
 * counted in bins: the mean of a red and a blue picture would be a violet that it doesn't have.
 */
export function teinteDesPixels(rgba: Uint8Array): number | null {
  const count = Math.floor(rgba.length / 4);
  const bins = Array.from({ length: BINS }, () => ({ weight: 0, x: 0, y: 0 }));
  let vivid = 0;
  for (let pixel = 0; pixel < count; pixel++) {
    const [red = 0, green = 0, blue = 0, alpha = 0] = rgba.subarray(pixel * 4, pixel * 4 + 4);
    const { h, s, l } = versHsl(red, green, blue);
    const bin = bins[Math.min(BINS - 1, Math.floor(h / 10))];
    if (!bin || alpha < 128 || l < 0.15 || l > 0.85 || s < 0.25) continue;
    vivid++;
    bin.weight += s;
    bin.x += s * Math.cos(h * RADIAN);
    bin.y += s * Math.sin(h * RADIAN);
  }
  if (count === 0 || vivid / count < 0.05) return null;
  const { x, y } = bins.reduce((heaviest, bin) => (bin.weight > heaviest.weight ? bin : heaviest));
  return Math.round((Math.atan2(y, x) / RADIAN + 360) % 360);
}

export async function lireTeinteImage(address: string, get = fetch) {
  const { pixels, alphas } = await lireRendition(address, 'teinte', get);
  return teinteDesPixels(rvbaDesPixels(pixels, alphas));
}

export const requeteTeinte = (address: string, key: string) =>
  queryOptions({
    queryKey: queryKeys.teinteImage(key),
    queryFn: () => lireTeinteImage(address),
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: Number.POSITIVE_INFINITY,
    retry: 1,
    retryOnMount: false,
  });
