import type { ViewStyle } from 'react-native';
import { depuisHex, peindreMelange } from '#/design/color/colorMaths';
import type { RefonteV2Colors } from '#/design/tokens/colorSets';
import { MESURES_V2 } from '#/design/tokens/layout';
import { ENCRE_BULLE_MIENNE_V2 } from '#/design/tokens/surfaceColors';

export const BULLE_V2 = {
  rayon: 18,
  /** The bottom corner on the sender's side. */
  queue: 6,
  rembourrageV: 8,
  rembourrageH: 12,
  largeurMax: 308,
  /** Below a bubble that is followed by another of the same run, and below the last one. */
  ecartRafale: 3,
  ecartGroupe: 10,
  /** How much of the text's ink is in that of the time, in percent. */
  partHeure: 70,
} as const;

export const VOCAL_V2 = { largeurMin: 264, hauteur: 60, bouton: MESURES_V2.cible, opaciteBarres: 0.38 } as const;

export const CARTE_DEFI_V2 = {
  /** On a screen 390 wide. */
  largeur: 320,
  largeurMax: 364,
  rembourrage: 12,
  vignette: 44,
  rayonVignette: 6,
  avatar: 28,
  filetDuel: { largeur: 1, hauteur: 22 },
} as const;

export const COMPOSEUR_V2 = { hauteurPilule: 44, rayonPilule: 22, bouton: 44, envoi: 36 } as const;

/** Whether a redesigned conversation shows its patterned wallpaper, or a flat background. */
export const DOODLE_DANS_LA_CONVERSATION: boolean = true;

export interface BubbleInks {
  fond: string;
  encre: string;
  encreHeure: string;
}

/** The colours of a bubble; `salon` for the public chat of an event. */
export function encresBulle(palette: RefonteV2Colors, mine: boolean, salon = false): BubbleInks {
  if (!mine) {
    return {
      fond: salon ? palette.bulleSalon : palette.bulleSienne,
      encre: palette.surBulleSienne,
      encreHeure: palette.texteTertiaire,
    };
  }
  if (!salon) return { fond: palette.bulleMienne, encre: ENCRE_BULLE_MIENNE_V2, encreHeure: ENCRE_BULLE_MIENNE_V2 };
  const { encre: fond, surEncre: encre } = palette;
  return { fond, encre, encreHeure: peindreMelange(depuisHex(encre), depuisHex(fond), BULLE_V2.partHeure) };
}

export function coinsBulle(mine: boolean): ViewStyle {
  const { rayon, queue } = BULLE_V2;
  return {
    borderTopLeftRadius: rayon,
    borderTopRightRadius: rayon,
    borderBottomLeftRadius: mine ? rayon : queue,
    borderBottomRightRadius: mine ? queue : rayon,
    borderCurve: 'continuous',
  };
}

const TOO_BRIGHT = 0.55;
const DARKENED = 0.65;

/** By day a bright accent is darkened, so that white can be read on it. Anything else comes back as it is. */
export function resolveBubbleAccent(color: string, dark: boolean): string {
  if (dark || typeof color !== 'string' || !color.startsWith('#')) return color;
  const digits = color.length === 4 ? color.slice(1).replace(/./g, '$&$&') : color.slice(1);
  if (digits.length !== 6) return color;
  const channel = (at: number) => Number.parseInt(digits.slice(at, at + 2), 16);
  const [red, green, blue] = [channel(0), channel(2), channel(4)];
  const brightness = (0.2126 * red + 0.7152 * green + 0.0722 * blue) / 255;
  if (Number.isNaN(brightness) || brightness <= TOO_BRIGHT) return color;
  const darken = (value: number) =>
    Math.max(0, Math.round(value * DARKENED))
      .toString(16)
      .padStart(2, '0');
  return `#${[red, green, blue].map(darken).join('')}`;
}
