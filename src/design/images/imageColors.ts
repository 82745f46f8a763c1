/*
 * Turns a picture into a dark backdrop of three colours that share its hue. The pixels of a small
 * rendition are averaged into one colour, whose hue and saturation then feed a gradient of fixed
 * lightnesses. Wherever colour is missing, too weak or unreadable, the result is the shared
 * DEGRADE_PAR_DEFAUT object.
 */
import { depuisHex, enHex, rvbVersHsl } from '#/design/color/colorMaths';
import { hslVersHex } from '#/design/tokens/hues';
import type { Pixel } from './bmp';
import type { Adresse } from './cdn';
import { adresseDeLecture, lireRendition } from './tinyRendition';

export interface ImageGradient {
  haut: string;
  milieu: string;
  bas: string;
}

export const versHsl = (red: number, green: number, blue: number) => rvbVersHsl([red / 255, green / 255, blue / 255]);
export const versHex = hslVersHex;

/** The mean colour, in which a vivid pixel counts up to fifty times as much as a grey one. */
export function dominanteDesPixels(pixels: readonly Pixel[]): string | null {
  const sum = { red: 0, green: 0, blue: 0, weight: 0 };
  for (const [red, green, blue] of pixels) {
    // The 0.02 lets grey pixels count a little, so a wholly grey picture still has a mean. The
    // total weight is therefore zero only when there are no pixels.
    const weight = (Math.max(red, green, blue) - Math.min(red, green, blue)) / 255 + 0.02;
    sum.red += red * weight;
    sum.green += green * weight;
    sum.blue += blue * weight;
    sum.weight += weight;
  }
  if (sum.weight === 0) return null;
  const whole = 255 * sum.weight;
  return enHex([sum.red / whole, sum.green / whole, sum.blue / whole]);
}

const gradient = (hue: number, saturation: number): ImageGradient => ({
  haut: versHex(hue, saturation, 0.4),
  milieu: versHex(hue, saturation * 0.72, 0.16),
  bas: versHex(hue, saturation * 0.34, 0.045),
});

/**
 * A saturation of 0.03 is under the 0.12 limit of colourOf, which is how estUnGraphite recognises
 * this gradient.
 */
export const DEGRADE_PAR_DEFAUT = gradient(220, 0.03);

/** Hue and saturation, or nothing where there is too little colour to build on. */
function colourOf(color?: string | null) {
  if (!color || !/^#[\da-f]{6}$/i.test(color)) return null;
  const { h, s } = rvbVersHsl(depuisHex(color));
  return s < 0.12 ? null : { h, s };
}

export function normaliser(color?: string | null): ImageGradient {
  const found = colourOf(color);
  // Saturation is kept between 0.3 and 0.58. The floor also keeps coloured gradients clear of the
  // graphite limit.
  return found ? gradient(found.h, Math.min(0.58, Math.max(0.3, found.s))) : DEGRADE_PAR_DEFAUT;
}

/**
 * Only haut will do: bas keeps 0.34 of the saturation, so 0.3 would become about 0.10 and pass for
 * grey.
 */
export const estUnGraphite = ({ haut }: ImageGradient) => colourOf(haut) === null;

/** A backdrop made of the picture's own colour. */
export async function degradeDeLImage(address: Adresse, get = fetch): Promise<ImageGradient> {
  const rendition = adresseDeLecture(address);
  if (!rendition) return DEGRADE_PAR_DEFAUT;
  return lireRendition(rendition, 'dégradé', get).then(
    ({ pixels }) => normaliser(dominanteDesPixels(pixels)),
    () => DEGRADE_PAR_DEFAUT,
  );
}
