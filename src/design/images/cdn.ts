import { IMAGE_CDN_HOST } from '#/core/environment';

export type Adresse = string | null | undefined;

// The sandbox serves pictures like the CDN, over plain http and from a port of its own.
const origin = /^(127\.0\.0\.1|localhost)$/.test(IMAGE_CDN_HOST)
  ? `http://${IMAGE_CDN_HOST}(?::\\d+)?`
  : `https://${IMAGE_CDN_HOST}`;
const upload = `^(${origin.replaceAll('.', '\\.')}/[^/]+/image/upload/)`;
const item = '[a-z]{1,3}_[^/,]+';

/** The picture as it was stored, told by the version that follows "upload". */
const stored = new RegExp(`${upload}(v\\d+/[^]+)$`);
const transformedOnce = new RegExp(`${upload}((?:[^/]+/)?v\\d+/[^]+)$`);
const transformed = new RegExp(`${upload}(?:${item}(?:,${item})*/)*([^/][^]*)$`);

/**
 * Asks the CDN for another rendition of a picture. An address that is not a stored picture's comes back as it is;
 * with `chained`, one that was transformed already is transformed once more, the new segment acting first.
 */
export function withCloudinaryTransform<A extends Adresse>(address: A, segment: string, chained = false): A | string {
  const [, head, rest] = (chained ? transformedOnce : stored).exec(address ?? '') ?? [];
  return head ? `${head}${segment}/${rest}` : address;
}

/** Drops whatever transformations an address has. Null for a picture that isn't the CDN's. */
export function remplacerTransformations(address: Adresse, segment: string): string | null {
  const [, head, rest] = transformed.exec(address ?? '') ?? [];
  return head ? `${head}${segment}/${rest}` : null;
}

const preset =
  (segment: string) =>
  <A extends Adresse>(address: A) =>
    withCloudinaryTransform(address, segment);

export const cloudinaryPresets = {
  eventHero: preset('f_auto,q_auto:best'),
  eventCard: preset('f_auto,q_auto:best'),
  avatar: preset('f_auto,q_auto:good'),
  thumbnail: preset('f_auto,q_auto:eco'),
  chatImage: preset('w_660,h_660,c_limit,q_auto:good,f_auto'),
  imageJointe: preset('w_1080,c_limit,q_auto:good,f_auto'),
  pleinEcran: preset('w_1600,c_limit,q_auto:good,f_auto'),
  eventHeroSquare: preset('w_1080,h_1080,c_fill,q_auto:best,f_auto'),
  eventCardFeatured: preset('w_1080,h_1080,c_fill,q_auto:good,f_auto'),
  eventCardLandscapeWide: preset('w_1080,h_675,c_fill,g_auto,q_auto:good,f_auto'),
  eventCardLandscape: preset('w_1080,h_810,c_fill,g_auto,q_auto:good,f_auto'),
  eventCardPortraitCompact: preset('w_540,h_720,c_fill,g_auto,q_auto:good,f_auto'),
  eventCardPortraitEditorial: preset('w_480,h_720,c_fill,g_auto,q_auto:good,f_auto'),
  eventCardMasonry: preset('w_1080,q_auto:good,f_auto'),
  eventThumbnail: preset('w_420,h_420,c_fill,q_auto:good,f_auto'),
  eventBubble: preset('w_300,h_300,c_fill,q_auto:good,f_auto'),
  profileCover: preset('w_1080,h_810,c_fill,q_auto:good,f_auto'),
  profileHeaderCover: preset('w_1080,h_900,c_fill,q_auto:good,f_auto'),
  profileCoverCard: preset('w_600,c_limit,q_auto:good,f_auto'),
  chatPhotoTile: preset('w_420,h_420,c_fill,q_auto:good,f_auto'),
};
