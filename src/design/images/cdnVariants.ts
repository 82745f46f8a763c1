/*
 * Builds CDN addresses from named options and groups them into the sets of sizes that events and
 * avatars use. Everything goes through getCloudinaryUrl, which gives null for a missing address
 * and returns one without the CDN host unchanged. Its segment goes in front of whatever already
 * follows "upload", so earlier transformations stay in the address.
 */
import { IMAGE_CDN_HOST } from '#/core/environment';
import type { Adresse } from './cdn';

interface RenditionOptions {
  width?: number;
  height?: number;
  crop?: string;
  gravity?: string;
  quality?: string;
  format?: string;
  blur?: boolean;
}

/** A picture in the sizes that the server, or we, have ready for it. */
export interface EventImageVariants {
  original: string | null;
  card: string | null;
  thumbnail: string | null;
  placeholder: string | null;
}

interface AvatarVariants {
  original: string | null;
  medium: string | null;
  small: string | null;
  placeholder: string | null;
}

export function getCloudinaryUrl(address: Adresse, options: RenditionOptions = {}): string | null {
  if (!address) return null;
  if (!address.includes(IMAGE_CDN_HOST)) return address;
  // Defaults apply only to undefined, so an empty crop survives to be dropped by the filter below.
  const { width, height, crop = 'fill', gravity, quality = 'auto', format = 'webp', blur } = options;
  const segment = [
    width && `w_${width}`,
    height && `h_${height}`,
    crop && `c_${crop}`,
    gravity && `g_${gravity}`,
    `q_${quality}`,
    `f_${format}`,
    blur && 'e_blur:1000',
  ];
  // Unset options disappear here, as does a width or height of 0. A width of 600 and height of 315
  // at auto:low give w_600,h_315,c_fill,q_auto:low,f_webp.
  return address.replace('/image/upload/', `/image/upload/${segment.filter(Boolean).join()}/`);
}

export const getEventImageVariants = (address: Adresse): EventImageVariants => ({
  original: address || null,
  card: getCloudinaryUrl(address, { width: 600, height: 315, quality: 'auto:low' }),
  thumbnail: getCloudinaryUrl(address, { width: 300, height: 158, quality: 'auto:eco' }),
  placeholder: getCloudinaryUrl(address, { width: 40, height: 21, quality: '10', blur: true }),
});

const face = (side: number) => ({ width: side, height: side, gravity: 'face' });

export const getAvatarVariants = (address: Adresse): AvatarVariants => ({
  original: address || null,
  medium: getCloudinaryUrl(address, face(128)),
  small: getCloudinaryUrl(address, face(48)),
  placeholder: getCloudinaryUrl(address, { width: 20, height: 20, quality: '10', blur: true }),
});

/**
 * Must stay in ascending order, because the first width that is at least twice the size wins: 40
 * asks for 80 and gets 96. Sizes above 128 fall back to 256.
 */
const AVATAR_WIDTHS = [48, 96, 192, 256];

/** Few sizes, so that one member's photo is fetched once for most places that show it. */
export const getOptimizedAvatarUrl = (address: Adresse, size: number) =>
  getCloudinaryUrl(address, face(AVATAR_WIDTHS.find((width) => width >= size * 2) ?? 256));
