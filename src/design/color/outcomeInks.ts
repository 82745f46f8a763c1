import { GRIS_NEUTRE_BULLE_V2, type RefonteV2Colors } from '#/design/tokens/colors';
import {
  contraste,
  dansLeGamut,
  degres,
  depuisHex,
  encode,
  enHex,
  hslVersRvb,
  oklchVersLineaire,
  parCanal,
  peindreMelange,
  teinteOklch,
  versOklab,
} from './colorMaths';

/** The two inks of one outcome: for light and for dark screens. */
export interface OutcomeTint {
  clair: string;
  sombre: string;
}

/** "maison" stands for the house green. */
export type TintValue = OutcomeTint | 'maison';

type Darkness = keyof OutcomeTint;
const darkness = (set: RefonteV2Colors): Darkness => (set.sombre ? 'sombre' : 'clair');

/** Bubbles and choices stay neutral while this is off. */
export const TEINTE_SUR_LES_BULLES: boolean = false;
export const GRIS_BULLE = GRIS_NEUTRE_BULLE_V2;
/** How much ink goes into the neutral grey, in percent. */
export const PARTS_TEINTE = { clair: { fond: 6, remplissage: 12 }, sombre: { fond: 10, remplissage: 18 } };
/** Hues closer to the house green than this many degrees pass for it. */
export const ECART_VERT_MAISON = 33;

const VIOLET = { debut: 235, fin: 325, pivot: 285, versLeBleu: 230, versLeRose: 335 };

const normaliser = (hue: number) => degres(Math.round(hue));

/** Outcomes never wear violet: such a hue moves to the blue or the pink beside it. */
export function ramenerHorsViolet(hue: number) {
  const h = normaliser(hue);
  if (h < VIOLET.debut || h > VIOLET.fin) return h;
  return h < VIOLET.pivot ? VIOLET.versLeBleu : VIOLET.versLeRose;
}

const CHROMA_CAP = 0.19;

/** The strongest colour that a screen can show at a lightness and hue, up to the cap. */
export function chromaMax(lightness: number, hue: number) {
  const shown = (chroma: number) => dansLeGamut(oklchVersLineaire(lightness, chroma, hue));
  if (shown(CHROMA_CAP)) return CHROMA_CAP;
  let low = 0;
  let high = CHROMA_CAP;
  for (let round = 0; round < 18; round += 1) {
    const middle = (low + high) / 2;
    if (shown(middle)) low = middle;
    else high = middle;
  }
  return low;
}

const SEARCH = { clair: { start: 0.46, step: -0.01 }, sombre: { start: 0.72, step: 0.01 } };

/** Darkens the ink on light screens, or lightens it on dark ones, until it reads on a fill tinted with itself. */
export function couleurPour(hue: number, mode: Darkness) {
  const { start, step } = SEARCH[mode];
  const grey = depuisHex(GRIS_BULLE[mode]);
  let ink = '';
  for (let lightness = start; lightness > 0.05 && lightness < 0.98; lightness += step) {
    ink = enHex(parCanal(oklchVersLineaire(lightness, chromaMax(lightness, hue), hue), encode));
    const shown = depuisHex(ink);
    const fill = depuisHex(peindreMelange(shown, grey, PARTS_TEINTE[mode].remplissage));
    if (contraste(shown, fill) >= 4.5) return ink;
  }
  return ink;
}

export function teinteIssue(hue: number): OutcomeTint {
  const [, a, b] = versOklab(hslVersRvb(ramenerHorsViolet(hue), 0.85, 0.5));
  const angle = Math.atan2(b, a);
  return { clair: couleurPour(angle, 'clair'), sombre: couleurPour(angle, 'sombre') };
}

function remember<K, V>(build: (key: K) => V) {
  const known = new Map<K, V>();
  return (key: K) => {
    const value = known.get(key) ?? build(key);
    known.set(key, value);
    return value;
  };
}

const tintOfDegree = remember(teinteIssue);
/** One record for each whole degree, so that lists keep theirs from one drawing to the next. */
export const teinteIssueMemorisee = (hue: number) => tintOfDegree(normaliser(hue));

export const couleurDuTheme = (tint: TintValue, set: RefonteV2Colors) =>
  tint === 'maison' ? set.vertTexte : tint[darkness(set)];

const bubbles = {
  clair: remember((ink: string) => bubble(ink, 'clair')),
  sombre: remember((ink: string) => bubble(ink, 'sombre')),
};
function bubble(encre: string, mode: Darkness) {
  const mix = (part: number) => peindreMelange(depuisHex(encre), depuisHex(GRIS_BULLE[mode]), part);
  return { fond: mix(PARTS_TEINTE[mode].fond), remplissage: mix(PARTS_TEINTE[mode].remplissage), encre };
}
type BulleTeintee = ReturnType<typeof bubble>;

export const bulleTeintee = (tint: TintValue, set: RefonteV2Colors): BulleTeintee =>
  bubbles[darkness(set)](couleurDuTheme(tint, set));

export function procheDuVertMaison(hex: string, set: RefonteV2Colors) {
  const apart = Math.abs(teinteOklch(hex) - teinteOklch(set.vert));
  return Math.min(apart, 360 - apart) <= ECART_VERT_MAISON;
}

type Tint = TintValue | null | undefined;

/** The colours of a tinted bubble; nothing leaves it neutral. */
export const bulleDIssue = (tint: Tint, set: RefonteV2Colors) =>
  TEINTE_SUR_LES_BULLES && tint ? bulleTeintee(tint, set) : null;

/** A solid fill for a chosen outcome; nothing leaves the control as it is. */
export const aplatDeChoix = (tint: Tint, set: RefonteV2Colors) =>
  TEINTE_SUR_LES_BULLES && tint ? couleurDuTheme(tint, set) : null;

export const teinteDePronostic = (tint: Tint, _set: RefonteV2Colors) => (TEINTE_SUR_LES_BULLES && tint) || null;

/** Choosing is not winning: a chosen control is ink, whatever the outcome's own hue. */
export const couleursDeChoix = (_tint: Tint, chosen: boolean, set: RefonteV2Colors) =>
  chosen
    ? { fond: set.encre, encre: set.surEncre, remplissage: null }
    : { fond: set.secondaire, encre: set.texte, remplissage: set.piste };
