import { MENU_FILLS } from '#/design/palette/menuColors';
import {
  contrasteDeLuminances,
  degres,
  depuisHex,
  enHex,
  hslVersRvb,
  luminance,
  rvbVersHsl,
  lineaire as toLight,
} from './colorMaths';

/** Red, green and blue from 0 to 255. */
export interface Octets {
  r: number;
  g: number;
  b: number;
}

/** The two colours of an icon plate or a filled surface. */
interface Plaque {
  fill: string;
  tintSolid: string;
}

const triplet = ({ r, g, b }: Octets) => [r / 255, g / 255, b / 255] as const;

export function lireHex(text: string): Octets | null {
  if (!/^#[0-9a-f]{6}$/i.test(text)) return null;
  const [r, g, b] = depuisHex(text);
  return { r: Math.round(r * 255), g: Math.round(g * 255), b: Math.round(b * 255) };
}

export const versHexa = (color: Octets) => enHex(triplet(color));
export const lineaire = (channel: number) => toLight(channel / 255);
export const luminanceRelative = (color: Octets) => luminance(triplet(color));
export const contraste = contrasteDeLuminances;
export const versTsl = (color: Octets) => rvbVersHsl(triplet(color));

/** Hues that a plate doesn't take, in degrees. */
const BANDES_FERMEES = [
  { min: 235, max: 295 },
  { min: 170, max: 200 },
  { min: 35, max: 62 },
];
const MARGE_BANDE = 3;

/** Moves a hue out of the closed bands, to the nearer end. */
export function horsBandesFermees(hue: number) {
  const h = degres(hue);
  for (const { min, max } of BANDES_FERMEES) {
    const low = min - MARGE_BANDE;
    const high = max + MARGE_BANDE;
    if (h >= low && h <= high) return h - low <= high - h ? low : high;
  }
  return h;
}

const SEUIL_NEUTRE = 0.12;
const NEUTRE = { h: 220, s: 0.04 };
const SATURATION_MIN = 0.35;
const CONTRASTE_TEXTE = 4.5;
const LUMINANCE_MAX_SOUS_BLANC = (1 + 0.05) / CONTRASTE_TEXTE - 0.05;

/** The colour of a hue and saturation that gives off a wanted amount of light. */
function aLuminance(hue: number, saturation: number, target: number) {
  const at = (lightness: number) => enHex(hslVersRvb(hue, saturation, lightness));
  let low = 0;
  let high = 1;
  for (let round = 0; round < 32; round += 1) {
    const middle = (low + high) / 2;
    if (luminance(depuisHex(at(middle))) < target) low = middle;
    else high = middle;
  }
  return at((low + high) / 2);
}

/** A plate in the hue of another colour, as bright as before and never too bright for white text. */
export function teinteDePlaque(source: string | null | undefined, plate: Plaque): Plaque | null {
  const read = lireHex(source ?? '');
  const fill = lireHex(plate.fill);
  const tint = lireHex(plate.tintSolid);
  if (!read || !fill || !tint) return null;
  const from = versTsl(read);
  const plain = from.s < SEUIL_NEUTRE;
  const hue = plain ? NEUTRE.h : horsBandesFermees(from.h);
  const fillS = versTsl(fill).s;
  const saturation = plain ? NEUTRE.s : Math.min(fillS, Math.max(Math.min(SATURATION_MIN, fillS), from.s));
  const tintSaturation = fillS > 0 ? (saturation * versTsl(tint).s) / fillS : saturation;
  const light = Math.min(luminanceRelative(fill), LUMINANCE_MAX_SOUS_BLANC);
  return {
    fill: aLuminance(hue, saturation, light),
    tintSolid: aLuminance(hue, tintSaturation, Math.min(luminanceRelative(tint), light)),
  };
}

const PART_DU_BAS = 0.65;

/** The darker lower end of a plate. */
export function basDePlaque(hex: string) {
  const color = lireHex(hex);
  if (!color) return hex;
  return versHexa({ r: color.r * PART_DU_BAS, g: color.g * PART_DU_BAS, b: color.b * PART_DU_BAS });
}

export const APLAT_DE_DOMAINE = {
  argent: MENU_FILLS.pred,
  progression: MENU_FILLS.rank,
  social: MENU_FILLS.ref,
  compte: MENU_FILLS.stats,
  securite: MENU_FILLS.quest,
  preferences: MENU_FILLS.posts,
  neutre: MENU_FILLS.settings,
};

export const APLAT_DE_MOUVEMENT = {
  entree: APLAT_DE_DOMAINE.argent,
  engagement: APLAT_DE_DOMAINE.neutre,
  frais: APLAT_DE_DOMAINE.securite,
  flux: APLAT_DE_DOMAINE.compte,
};
