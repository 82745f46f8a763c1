import { mesurerVue } from '#/ui/motion/mesurerVue';
import type { CadreEcran } from './menuTypes';

type Measurable = Parameters<typeof mesurerVue>[0];

/** A row without such a split gives the same view three times. */
export interface RowViews {
  rangee: Measurable;
  /** The bubble with what hangs on it. */
  contenu: Measurable;
  bulle: Measurable;
}

/**
 * The row, and what is lifted of it: as wide as the bubble, as high as the content. A window that is drawn under the
 * system's bars, as all of ours are, measures from the top of the screen and needs no `decalage`.
 */
export async function mesurerBulle(
  views: RowViews | null | undefined,
  decalage = 0,
): Promise<{ rangee: CadreEcran; bulle: CadreEcran } | null> {
  if (!views) return null;
  const [rangee, contenu, bulle] = await Promise.all(
    [views.rangee, views.contenu, views.bulle].map((view) => mesurerVue(view, decalage)),
  );
  if (!rangee) return null;
  const { y, hauteur } = contenu ?? rangee;
  const { x, largeur } = bulle ?? contenu ?? rangee;
  return { rangee, bulle: { x, y, largeur, hauteur } };
}
