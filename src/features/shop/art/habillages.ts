import type { IconName } from '#/ui/icon/names';

interface LookDAutocollant {
  icone: IconName;
  fond: string;
  glyphe: string;
  /** Degrees, clockwise. */
  rotation: number;
}

const BLANC = '#FFFFFF';
const look = (icone: IconName, fond: string, rotation: number, glyphe = BLANC): LookDAutocollant => ({
  icone,
  fond,
  glyphe,
  rotation,
});
const LOOKS = {
  flamme: look('fire', '#C2410C', 9),
  couronne: look('crown', '#B7791F', -8),
  cible: look('target', '#0F6B4F', 6),
  eclair: look('lightning', '#2563EB', -11),
  crane: look('skull', '#C8CBD0', 7, '#2A2D31'),
  de: look('dice-five', '#0E7490', -6),
  sceau: look('seal', '#8B5E34', 10),
  poing: look('hand-fist', '#A8623A', -9),
};

type Autocollant = keyof typeof LOOKS;
export const AUTOCOLLANTS = Object.keys(LOOKS) as readonly Autocollant[];
export const TEXTURES = ['grain', 'points', 'hachures', 'marbre', 'fumee'] as const;
export type Texture = (typeof TEXTURES)[number];

/** What a member's klashs wear. */
export interface Skin {
  autocollant: Autocollant | null;
  texture: Texture | null;
}

/** A sticker at its reference size, and where a card wears it. */
export const AUTOCOLLANT_GEO = {
  taille: 44,
  bord: 2.5,
  decalage: -6,
  decalageDroite: 1,
  glyphe: 22,
  couleurBord: BLANC,
} as const;

export const ombreAutocollant = (sombre: boolean) =>
  sombre
    ? { couleur: '#000000', opacite: 0.44, rayon: 7, decalageY: 3 }
    : { couleur: '#0C0D0F', opacite: 0.26, rayon: 8, decalageY: 3 };

/** The server may sell what this version of the app can't draw yet: every id is checked before it is worn. */
export const estAutocollant = (id: string | null | undefined): id is Autocollant =>
  AUTOCOLLANTS.some((known) => known === id);

export const estTexture = (id: string | null | undefined): id is Texture => TEXTURES.some((known) => known === id);

export const specAutocollant = (id: string | null | undefined) => (estAutocollant(id) ? LOOKS[id] : null);

export function idHabillage(previewData: { id?: unknown } | null | undefined) {
  const id = previewData?.id;
  return typeof id === 'string' ? id : null;
}
