import { MENU_FILLS } from '#/design/palette/menuColors';
import type { ObsidianPalette } from '#/design/palette/obsidian';
import { MESURES_V2 } from '#/design/tokens/layout';

// In both looks the layer has room for two rows; a block of one stands at its foot.

export const PANNEAU_RANGEE = 50;
export const PANNEAU_ECART = 4;
export const PANNEAU_PADDING = 12;
export const PANNEAU_MARGE = 12;
export const PANNEAU_RAYON = 22;
export const PANNEAU_HAUTEUR = 2 * PANNEAU_RANGEE + PANNEAU_ECART + 2 * PANNEAU_PADDING;
export const HAUTEUR_CALQUE_ACTIONS = PANNEAU_HAUTEUR + PANNEAU_MARGE;

export const PANNEAU_V2 = {
  rembourrage: 6,
  rayon: 18,
  rangee: 72,
  tuile: 40,
  rayonTuile: 12,
  margeGauche: MESURES_V2.marge,
  margeDroite: 60,
  margeBas: MESURES_V2.marge,
} as const;
export const PANNEAU_HAUTEUR_V2 = 2 * PANNEAU_V2.rangee + 2 * PANNEAU_V2.rembourrage;
export const PANNEAU_RAYON_V2 = PANNEAU_V2.rayon;
export const HAUTEUR_CALQUE_ACTIONS_V2 = PANNEAU_HAUTEUR_V2 + PANNEAU_V2.margeBas;

export const aplatsDActionsChat = ({ accent }: ObsidianPalette) => ({
  principale: accent.fill,
  neutre: MENU_FILLS.settings,
});
