import { ESPACES, HAUTEURS } from '#/design/tokens/layout';
import { PROFIL_VERRE } from '#/design/tokens/surfaceColors';
import type { PseudoAjuste } from './usernameFitting';

export const RATIO_AFFICHE = 1.2;
export const ASPECT_AFFICHE = [6, 5] as const;
export const AVATAR_RING = 3;
/** The avatar with its ring. */
export const DISQUE = PROFIL_VERRE.avatar + 2 * AVATAR_RING;

export const placeDuPseudo = (screenWidth: number) => screenWidth - 2 * ESPACES.xl - DISQUE - ESPACES.lx;

export const hautIdentiteAttendu = ({ lignes, interligne }: PseudoAjuste) =>
  Math.max(DISQUE, lignes.length * interligne) + ESPACES.xs + HAUTEURS.cible + ESPACES.xs;

/** Dark under the buttons and under the name, clear in between. */
export function degradeCouverture(height: number, topBand: number, bottomBand: number) {
  const { couleurs, fonduHaut, fonduBas } = PROFIL_VERRE.degrade;
  // A taller band would put the stops out of order.
  const a = Math.max(1, Math.min(topBand, height - 4));
  const d = Math.min(height - 1, Math.max(a + 3, height - bottomBand));
  const b = a + Math.min(fonduHaut, 0.4 * (d - a));
  const c = Math.max(b + 1, d - fonduBas);
  return { couleurs, positions: [0, a / height, b / height, c / height, d / height, 1] as const };
}
