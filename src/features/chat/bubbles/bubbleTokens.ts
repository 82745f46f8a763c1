import type { ViewStyle } from 'react-native';
import { depuisHex, peindreMelange } from '#/design/color/colorMaths';
import type { RefonteV2Colors } from '#/design/tokens/colorSets';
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
