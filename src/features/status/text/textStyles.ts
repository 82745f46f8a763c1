import { fontFamily } from '#/design/tokens/fonts';
import { resolveFont } from '#/features/status/statusPresets';

export const FAMILLES_PIQUE = {
  editorial: 'PlayfairDisplay_700Bold',
  manuscrit: 'Caveat_700Bold',
  machine: 'CourierPrime_700Bold',
  affiche: 'Oswald_600SemiBold',
  bulle: 'Fredoka_600SemiBold',
} as const;

const GRAISSES = [400, 500, 600, 700] as const;
export type Graisse = (typeof GRAISSES)[number];

const GEIST = { 400: fontFamily.regular, 500: fontFamily.medium, 600: fontFamily.semiBold, 700: fontFamily.bold };

export interface MetriquesPique {
  fontFamily: string;
  taille: number;
  graisse: Graisse;
  /** At the size `taille`. */
  interlettrage: number;
  /** A multiple of the size. */
  interligne: number;
  /** The width of an average glyph, as a share of the size. */
  chasse?: number;
  /** The face has to be loaded first. */
  aCharger?: boolean;
}

interface StylePique extends Omit<MetriquesPique, 'fontFamily' | 'aCharger'> {
  cle: 'titre' | 'gras' | 'simple' | 'doux' | keyof typeof FAMILLES_PIQUE;
  /** What the server keeps as `fontPreset`: it never changes. */
  index: number;
  /** The size of its name in the menu. */
  echantillon: number;
  famille?: string;
}

const face = (cle: keyof typeof FAMILLES_PIQUE, chasse: number) => ({ cle, famille: FAMILLES_PIQUE[cle], chasse });

// biome-ignore format: a table.
export const STYLES_PIQUE: readonly StylePique[] = [
  { cle: 'titre', index: 3, taille: 38, graisse: 700, interlettrage: -0.8, interligne: 1.12, echantillon: 19 },
  { cle: 'gras', index: 0, taille: 29, graisse: 700, interlettrage: -0.5, interligne: 1.15, echantillon: 17 },
  { cle: 'simple', index: 2, taille: 23, graisse: 400, interlettrage: 0, interligne: 1.3, echantillon: 16 },
  { cle: 'doux', index: 9, taille: 30, graisse: 500, interlettrage: -0.4, interligne: 1.18, echantillon: 17 },
  { ...face('editorial', 0.6), index: 1, taille: 32, graisse: 700, interlettrage: -0.3, interligne: 1.18, echantillon: 19 },
  { ...face('manuscrit', 0.48), index: 4, taille: 38, graisse: 700, interlettrage: 0, interligne: 1.1, echantillon: 22 },
  { ...face('machine', 0.61), index: 5, taille: 24, graisse: 700, interlettrage: 0, interligne: 1.3, echantillon: 17 },
  { ...face('affiche', 0.5), index: 6, taille: 36, graisse: 600, interlettrage: 0, interligne: 1.15, echantillon: 19 },
  { ...face('bulle', 0.6), index: 7, taille: 30, graisse: 600, interlettrage: 0, interligne: 1.2, echantillon: 18 },
];

export const STYLE_PIQUE_PAR_DEFAUT = 3;

type Numero = number | null | undefined;

export const styleDePique = (numero: Numero) => STYLES_PIQUE.find(({ index }) => index === numero) ?? null;

/** A number that no style claims is one of the older font presets. */
export function metriquesPique(numero: Numero): MetriquesPique {
  const style = styleDePique(numero);
  const preset = resolveFont(numero);
  if (!style) {
    const graisse = GRAISSES.find((one) => GEIST[one] === preset.fontFamily) ?? 400;
    const { fontSize: taille, letterSpacing: interlettrage } = preset;
    return { fontFamily: preset.fontFamily, taille, graisse, interlettrage, interligne: 1.25 };
  }
  const { taille, graisse, interlettrage, interligne, famille, chasse } = style;
  const police = famille ? { fontFamily: famille, chasse, aCharger: true } : { fontFamily: preset.fontFamily };
  return { ...police, taille, graisse, interlettrage, interligne };
}

/** The same measures in the app's own face, so that the text keeps its size when its face arrives. */
export const repliGeist = (metriques: MetriquesPique): MetriquesPique =>
  metriques.aCharger ? { ...metriques, fontFamily: GEIST[metriques.graisse], aCharger: false } : metriques;
