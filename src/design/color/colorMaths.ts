/** Red, green and blue of a colour as it is shown, each from 0 to 1. */
export type Triplet = readonly [number, number, number];

export const parCanal = (color: Triplet, change: (channel: number) => number): Triplet => [
  change(color[0]),
  change(color[1]),
  change(color[2]),
];
const clamp = (channel: number) => Math.min(1, Math.max(0, channel));

export function depuisHex(hex: string): Triplet {
  // The first character is skipped unread and at most six digits count, so an alpha pair after
  // them is dropped. Text with no hex digit in second place parses to NaN and comes out black.
  const value = Number.parseInt(hex.slice(1, 7), 16) || 0;
  return [((value >> 16) & 255) / 255, ((value >> 8) & 255) / 255, (value & 255) / 255];
}

/**
 * Clamping comes before the scaling because 1.2 would give 306, three hex digits; padding turns 0
 * into 00.
 */
export const enHex = (color: Triplet) =>
  `#${color
    .map((channel) =>
      Math.round(clamp(channel) * 255)
        .toString(16)
        .padStart(2, '0'),
    )
    .join('')}`.toUpperCase();

/** Mixes two colours; the percentage is the share of the first. */
export function melanger(a: Triplet, b: Triplet, percentage: number): Triplet {
  const part = percentage / 100;
  // The channels are mixed as shown, not as light: at 12 percent, 0.12 of a joins 0.88 of b.
  const mix = (i: 0 | 1 | 2) => a[i] * part + b[i] * (1 - part);
  return [mix(0), mix(1), mix(2)];
}

export const peindreMelange = (a: Triplet, b: Triplet, percentage: number) => enHex(melanger(a, b, percentage));

export const lineaire = (channel: number) =>
  channel <= 0.04045 ? channel / 12.92 : ((channel + 0.055) / 1.055) ** 2.4;
/**
 * Inverse of lineaire. Negative light, which oklchVersLineaire can return, takes the straight
 * branch; a fractional power of it would be NaN.
 */
export const encode = (channel: number) =>
  channel <= 0.0031308 ? 12.92 * channel : 1.055 * channel ** (1 / 2.4) - 0.055;

export function luminance(color: Triplet) {
  const [r, g, b] = parCanal(color, lineaire);
  return 0.2126 * r + 0.7152 * g + 0.0722 * b;
}

/**
 * The lighter one goes on top whatever the order of the arguments: black and white give 1.05 /
 * 0.05 = 21, equal luminances give 1.
 */
export const contrasteDeLuminances = (a: number, b: number) => (Math.max(a, b) + 0.05) / (Math.min(a, b) + 0.05);

export const contraste = (a: Triplet, b: Triplet) => contrasteDeLuminances(luminance(a), luminance(b));

export function versOklab(color: Triplet): Triplet {
  const [r, g, b] = parCanal(color, lineaire);
  const l = Math.cbrt(0.4122214708 * r + 0.5363325363 * g + 0.0514459929 * b);
  const m = Math.cbrt(0.2119034982 * r + 0.6806995451 * g + 0.1073969566 * b);
  const s = Math.cbrt(0.0883024619 * r + 0.2817188376 * g + 0.6299787005 * b);
  // The last two rows each sum to about 0, so a grey, whose l, m and s agree, lands near a = b = 0
  // and its hue is only rounding residue.
  return [
    0.2104542553 * l + 0.793617785 * m - 0.0040720468 * s,
    1.9779984951 * l - 2.428592205 * m + 0.4505937099 * s,
    0.0259040371 * l + 0.7827717662 * m - 0.808675766 * s,
  ];
}

/** Light of a lightness, chroma and hue (in radians); outside 0 to 1 where no screen can show it. */
export function oklchVersLineaire(lightness: number, chroma: number, hue: number): Triplet {
  const a = chroma * Math.cos(hue);
  const b = chroma * Math.sin(hue);
  // Cubing undoes the cube roots of versOklab. The result is linear light, so it has to go through
  // encode before enHex.
  const l = (lightness + 0.3963377774 * a + 0.2158037573 * b) ** 3;
  const m = (lightness - 0.1055613458 * a - 0.0638541728 * b) ** 3;
  const s = (lightness - 0.0894841775 * a - 1.291485548 * b) ** 3;
  return [
    4.0767416621 * l - 3.3077115913 * m + 0.2309699292 * s,
    -1.2684380046 * l + 2.6097574011 * m - 0.3413193965 * s,
    -0.0041960863 * l - 0.7034186147 * m + 1.707614701 * s,
  ];
}

/**
 * Lets through rounding residue such as 1.00005, which enHex clamps anyway.
 */
const GAMUT_TOLERANCE = 0.0001;
export const dansLeGamut = (light: Triplet) =>
  light.every((channel) => channel >= -GAMUT_TOLERANCE && channel <= 1 + GAMUT_TOLERANCE);

/**
 * A remainder keeps its sign: the added turn takes -10 to 350, and the second remainder brings 370
 * back to 10.
 */
export const degres = (hue: number) => ((hue % 360) + 360) % 360;

export function teinteOklch(hex: string) {
  const [, a, b] = versOklab(depuisHex(hex));
  return ((Math.atan2(b, a) * 180) / Math.PI + 360) % 360;
}

/** Any real hue in degrees; saturation and lightness from 0 to 1. */
export function hslVersRvb(h: number, s: number, l: number): Triplet {
  const reach = s * Math.min(l, 1 - l);
  const channel = (n: number) => {
    // At hue 120, k is 4, 0 and 8 for red, green and blue, so green gets l + reach and the others
    // l - reach.
    const k = (n + degres(h) / 30) % 12;
    return l - reach * Math.max(-1, Math.min(k - 3, 9 - k, 1));
  };
  return [channel(0), channel(8), channel(4)];
}

/** A grey has hue 0 and saturation 0. */
export function rvbVersHsl([r, g, b]: Triplet) {
  const max = Math.max(r, g, b);
  const range = max - Math.min(r, g, b);
  const l = max - range / 2;
  // Has to return before the divisions below: range is a divisor, and the one for s is 0 for black
  // and white.
  if (range === 0) return { h: 0, s: 0, l };
  // For #00FF80 green leads, and 0.502 + 2 sectors of 60 degrees make about 150. A leading red
  // with more blue than green gives a negative sector, which degres wraps.
  const sector = max === r ? (g - b) / range : max === g ? (b - r) / range + 2 : (r - g) / range + 4;
  return { h: degres(sector * 60), s: range / (1 - Math.abs(2 * l - 1)), l };
}
