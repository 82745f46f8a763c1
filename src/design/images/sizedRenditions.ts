import { PixelRatio } from 'react-native';
import { type Adresse, withCloudinaryTransform } from './cdn';

const WIDTHS = [64, 96, 128, 192, 256, 384, 512, 768, 1080];

export const snapCloudinaryWidth = (pixels: number) => WIDTHS.find((width) => width >= pixels) ?? 1080;

const sideFor = (size: number, pixelRatio: number) => snapCloudinaryWidth(Math.ceil(size * pixelRatio));

/** The whole picture, no larger than a square of this size can show. */
export function getOptimizedImageUrl<A extends Adresse>(
  address: A,
  size?: number | null,
  pixelRatio = PixelRatio.get(),
): A | string {
  if (!size || !(size > 0)) return address;
  const side = sideFor(size, pixelRatio);
  return withCloudinaryTransform(address, `w_${side},h_${side},c_limit,q_auto:good,f_auto`, true);
}

/** The picture cut to a square around what matters in it. */
export function urlCarreeCloudinary<A extends Adresse>(
  address: A,
  size: number,
  pixelRatio = PixelRatio.get(),
): A | string {
  if (size <= 0) return address;
  const side = sideFor(size, pixelRatio);
  return withCloudinaryTransform(address, `w_${side},h_${side},c_fill,g_auto,q_auto:good,f_auto`);
}
