import type { ObsidianPalette } from '#/design/palette/obsidian';
import type { Palette } from '#/design/palette/palette';
import type { RefonteV2Colors } from '#/design/tokens/colorSets';

interface Aplat {
  fond: string;
  encre: string;
  point: string;
}

export interface CouleursDuDial {
  bouton: Aplat;
  /** The same button over the veil. */
  copie: Aplat;
  disque: Aplat;
  voile: string;
}

export const fondEventailV2 = ({ sombre, carte, tuile }: RefonteV2Colors) => (sombre ? carte : tuile);

export const aplatDuTheme = ({ surfaces, text, brand }: Palette): Aplat => ({
  fond: surfaces.overlay,
  encre: text.main,
  point: brand.accent,
});

export const disqueV2 = (set: RefonteV2Colors): Aplat => ({
  fond: fondEventailV2(set),
  encre: set.texte,
  point: set.vertTexte,
});

export const couleursV2 = (set: RefonteV2Colors): CouleursDuDial => ({
  bouton: { fond: set.vert, encre: set.surVert, point: set.surVert },
  copie: { fond: set.encre, encre: set.surEncre, point: set.surEncre },
  disque: disqueV2(set),
  voile: set.voile,
});

export function couleursDuTheme(colors: Palette, { overlay }: ObsidianPalette): CouleursDuDial {
  const aplat = aplatDuTheme(colors);
  return { bouton: aplat, copie: aplat, disque: aplat, voile: overlay.backdrop };
}
