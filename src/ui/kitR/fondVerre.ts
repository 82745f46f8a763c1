import { lireHex, luminanceRelative, type Octets, versHexa } from '#/design/color/plates';
import { VERRE } from '#/design/tokens/surfaceColors';

export interface FondVerre {
  /** The picture's dominant colour, as # and six digits. */
  dominante?: string | null | undefined;
  /** The address of a blurred rendition. */
  floutee?: string | null | undefined;
}

/** How much of the veil lies over the ground, in the wide and in the narrow card. */
export const VOILE_LARGE = 0.5;
export const VOILE_ETROIT = 0.55;

const TEINTE_DU_VOILE: Octets = { r: 10, g: 11, b: 12 };
/** White text keeps a contrast of 4.5 to 1 up to here. */
const LUMINANCE_MAX = 1.05 / 4.5 - 0.05;
const PAS = 0.02;

const canaux = ({ r, g, b }: Octets, change: (canal: number, cle: keyof Octets) => number): Octets => ({
  r: change(r, 'r'),
  g: change(g, 'g'),
  b: change(b, 'b'),
});

/** The colour, darkened as far as white text asks for under a veil of this opacity. */
export function dominanteLisible(couleur: string, voile: number): string {
  const lue = lireHex(couleur);
  if (!lue) return couleur;
  const sousLeVoile = (k: number) =>
    canaux(lue, (canal, cle) => canal * k * (1 - voile) + TEINTE_DU_VOILE[cle] * voile);
  let k = 1;
  while (k > 0 && luminanceRelative(sousLeVoile(k)) > LUMINANCE_MAX) k -= PAS;
  return k === 1 ? couleur : versHexa(canaux(lue, (canal) => Math.round(canal * Math.max(0, k))));
}

export function fondDeRepli(
  fond: FondVerre | null | undefined,
  repli: string = VERRE.repli,
  voile = VOILE_LARGE,
): string {
  const dominante = fond?.dominante;
  return dominante && lireHex(dominante) ? dominanteLisible(dominante, voile) : repli;
}
