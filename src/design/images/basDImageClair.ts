/*
 * Decides whether the lower part of a picture is so light that white text over it needs a stronger
 * veil. lireBasClair reads a rendition, averages the luminance of its bottom rows and compares the
 * mean with BAS_CLAIR. The hook keeps that answer in the query cache for good, one entry per
 * rendition.
 */
import { queryOptions, useQuery } from '@tanstack/react-query';
import { queryKeys } from '#/core/cache/queryKeys';
import { luminance } from '#/design/color/colorMaths';
import type { BmpImage } from './bmp';
import type { Adresse } from './cdn';
import { useClientOptionnel } from './optionalQueryClient';
import { adresseDeTeinte, lireRendition } from './tinyRendition';

/** From this mean luminance on, white text needs a stronger veil. */
export const BAS_CLAIR = 0.4;
const BAND = 0.35;

export function luminanceDuBas({ largeur, hauteur, basEnHaut, pixels, alphas }: BmpImage): number | null {
  if (largeur <= 0 || hauteur <= 0 || pixels.length < largeur * hauteur) return null;
  const band = Math.max(1, Math.round(hauteur * BAND)) * largeur;
  // The bottom rows come first in a bottom-up image and last otherwise. At 32 by 32 the band is 11
  // rows, 352 pixels, so a top-down image starts at 672.
  const start = basEnHaut ? 0 : largeur * hauteur - band;
  const opaque = pixels
    .slice(start, start + band)
    .filter((_, index) => (alphas?.[start + index] ?? 255) >= 128)
    .map(([red, green, blue]) => luminance([red / 255, green / 255, blue / 255]));
  return opaque.length ? opaque.reduce((sum, light) => sum + light, 0) / opaque.length : null;
}

export const basDImageClair = (image: BmpImage) => (luminanceDuBas(image) ?? 0) >= BAS_CLAIR;

export const lireBasClair = async (rendition: string, get = fetch) =>
  basDImageClair(await lireRendition(rendition, 'clarté', get));

const basClairQuery = (rendition: string | null) =>
  queryOptions({
    queryKey: queryKeys.clarteBas(rendition ?? ''),
    queryFn: () => lireBasClair(rendition ?? ''),
    enabled: Boolean(rendition),
    staleTime: Number.POSITIVE_INFINITY,
    gcTime: Number.POSITIVE_INFINITY,
    retry: 1,
    retryOnMount: false,
  });

export function useBasDImageClair(address: Adresse): boolean {
  const { client, fourni } = useClientOptionnel();
  // Without a provider the rendition is null, which disables the query. Pending and failed reads
  // also give false.
  return useQuery(basClairQuery(fourni ? adresseDeTeinte(address) : null), client).data === true;
}
