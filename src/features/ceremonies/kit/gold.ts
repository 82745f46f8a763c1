import { hexVersHsl } from '#/design/color/materials';
import { SOMBRE_V2 } from '#/design/tokens/colorSets';
import { hslVersHex } from '#/design/tokens/hues';

const { h: HUE } = hexVersHsl(SOMBRE_V2.or);

/** A shade of the app's gold, `shift` degrees from its hue. */
export const gold = (saturation: number, lightness: number, shift = 0) =>
  hslVersHex(HUE + shift, saturation, lightness);

export const MID_GOLD = gold(0.55, 0.5);
export const PALE_GOLD = gold(1, 0.92, 4.5);
