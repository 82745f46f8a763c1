import { ramenerHorsViolet } from '#/design/color/outcomeInks';
import { withAlpha } from '#/design/images/withAlpha';
import { SUR_IMAGE_V2 } from '#/design/tokens/colors';
import { hslVersHex } from '#/design/tokens/hues';

/** What a row on a photo keeps above it, for the photo to fade, and below. */
export const RANGEE_SUR_PHOTO = { fondu: 92, bas: 10 };

/** Lets a text stand on a bright spot. */
export const OMBRE_SUR_IMAGE = {
  textShadowColor: SUR_IMAGE_V2.ombreTexte,
  textShadowOffset: { width: 0, height: 1 },
  textShadowRadius: 3,
};

const POSITIONS = [0, 0.1, 0.2, 0.3, 0.4, 0.5, 0.6, 0.7, 0.8, 0.9, 1] as const;
const PROFILS = { normal: { force: 0.54, courbe: 1.7 }, renforce: { force: 0.88, courbe: 1 } };
const OPACITE_DE_L_ANNEAU = 0.35;

export interface Voile {
  encre: string;
  /** For the avatars on it. */
  anneau: string;
  couleurs: [string, string, ...string[]];
  positions: typeof POSITIONS;
}

const encreDe = (teinte: unknown) =>
  typeof teinte === 'number' && Number.isFinite(teinte)
    ? hslVersHex(ramenerHorsViolet(teinte), 0.6, 0.09)
    : SUR_IMAGE_V2.pastille;

const trois = (opacity: number) => Math.round(opacity * 1000) / 1000;

/** Darkens a photo towards its lower edge, in the photo's own hue. */
export function voileDeLaUne(teinte: unknown, renforce: boolean): Voile {
  const encre = encreDe(teinte);
  const { force, courbe } = PROFILS[renforce ? 'renforce' : 'normal'];
  return {
    encre,
    anneau: withAlpha(encre, OPACITE_DE_L_ANNEAU),
    couleurs: POSITIONS.map((t) => withAlpha(encre, trois(force * t ** courbe))) as Voile['couleurs'],
    positions: POSITIONS,
  };
}
