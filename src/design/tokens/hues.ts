/*
 * Converts colours to hues and back, moves hues out of reserved ranges, and serves the status
 * palettes. replierCouleur finds the hue with teinteDeCouleur, folds it with replierTeinte and
 * rebuilds the colour with its saturation and lightness unchanged.
 */
import { degres, depuisHex, enHex, hslVersRvb, rvbVersHsl } from '#/design/color/colorMaths';
import { CLAIR_V2, CLAIR_V2_CONTRASTE, SOMBRE_V2, SOMBRE_V2_CONTRASTE } from './colorSets';
import { CHOIX_A_TRANCHER } from './surfaceColors';

export const hslVersHex = (h: number, s: number, l: number) => enHex(hslVersRvb(h, s, l));

const SIX_DIGITS = /^#[0-9a-f]{6}$/i;

/** Nothing for a missing or malformed colour, and for a grey, which has no hue. */
export function teinteDeCouleur(color: string | null | undefined) {
  if (!color || !SIX_DIGITS.test(color)) return null;
  const { h, s } = rvbVersHsl(depuisHex(color));
  return s === 0 ? null : h;
}

/** Brings a generated hue out of the oranges, which mean urgency, and the violets. */
export function replierTeinte(hue: number) {
  const h = degres(hue);
  // Goes to the nearer edge: 30 becomes 15, 50 becomes 62, and the midpoint 38.5 becomes 15. The
  // edges themselves are kept.
  if (!CHOIX_A_TRANCHER.matiereOrangeePermise && h > 15 && h < 62) return h - 15 <= 62 - h ? 15 : 62;
  if (h < 235 || h > 325) return h;
  // From 235 to 325, both included: 250 becomes 230 and 300 becomes 335, just outside the range,
  // so folding again changes nothing.
  return h < 285 ? 230 : 335;
}

export function replierCouleur(color: string) {
  const hue = teinteDeCouleur(color);
  // Greys, malformed text and hues already allowed come back as the same string, without a round
  // trip through HSL.
  if (hue === null || replierTeinte(hue) === hue) return color;
  const { s, l } = rvbVersHsl(depuisHex(color));
  return hslVersHex(replierTeinte(hue), s, l);
}

export const teinteDeKlash = (hue: number) => ({ h: replierTeinte(hue), l: 0.5 });

const statut = (set: typeof SOMBRE_V2) => ({ ...set, cranEteint: set.piste });
/**
 * Built once, so paletteStatutV2 returns the same object for the same arguments.
 */
const STATUT = { sombre: statut(SOMBRE_V2), clair: statut(CLAIR_V2) };
const STATUT_CONTRASTE = { sombre: statut(SOMBRE_V2_CONTRASTE), clair: statut(CLAIR_V2_CONTRASTE) };

export const paletteStatutV2 = (sombre: boolean, contrasteAccru = false) =>
  (contrasteAccru ? STATUT_CONTRASTE : STATUT)[sombre ? 'sombre' : 'clair'];
