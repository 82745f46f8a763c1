import { withAlpha } from '#/design/images/withAlpha';
import { OBSIDIENNE, SOMBRE_V2 } from '#/design/tokens/colors';

export type VoileDuMur = 'bienvenue' | 'connexionSombre' | 'connexionClair';

type Stops<T> = readonly [T, T, ...T[]];

interface Voile {
  colors: Stops<string>;
  locations: Stops<number>;
}

const socle = (alpha: number) => withAlpha(OBSIDIENNE.socle, alpha);
const page = (alpha: number) => withAlpha(SOMBRE_V2.page, alpha);

/** What lies over the wall, from top to bottom: darker where the page writes. */
export const VOILES: Record<VoileDuMur, Voile> = {
  bienvenue: {
    colors: [socle(0.62), socle(0), page(0), page(0.62), page(0.93), page(0.98)],
    locations: [0, 0.14, 0.36, 0.5, 0.64, 1],
  },
  connexionSombre: {
    colors: [socle(0.62), socle(0), socle(0), page(1), page(1)],
    locations: [0, 0.26, 0.52, 0.96, 1],
  },
  connexionClair: { colors: [socle(0.62), socle(0)], locations: [0, 0.3] },
};
