import { rangee } from '#/design/tokens/spacing';
import type { MesureVue } from '#/ui/motion/mesurerVue';

export const CELL = rangee(34);
export const CELL_GAP = 6;
export const POPOVER = { padding: 4, gap: 2, width: 6 * CELL + 10 + 8, height: CELL + 8 };

/** Where the tones of a cell open in its picker: over the cell, or under it where there is no room above `topLimit`. */
export function tonePlace(cell: MesureVue, picker: MesureVue, side: number, topLimit: number) {
  const centre = cell.x - picker.x + cell.largeur / 2;
  const top = cell.y - picker.y;
  const rightLimit = Math.max(side, picker.largeur - side - POPOVER.width);
  const above = top - POPOVER.height - CELL_GAP;
  return {
    gauche: Math.min(rightLimit, Math.max(side, centre - POPOVER.width / 2)),
    haut: above >= topLimit ? above : top + cell.hauteur + CELL_GAP,
  };
}
