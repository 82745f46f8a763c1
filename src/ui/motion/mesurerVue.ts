/** In points of the window. */
export interface MesureVue {
  x: number;
  y: number;
  largeur: number;
  hauteur: number;
}

type Reponse = (x: number, y: number, largeur: number, hauteur: number) => void;
interface VueMesurable {
  measureInWindow?: (repondre: Reponse) => void;
}

export const MESURE_SANS_REPONSE_MS = 250;

/** Where a view lies. `null` when it isn't laid out, or doesn't answer. */
export const mesurerVue = (vue: VueMesurable | null | undefined, decalage = 0) =>
  new Promise<MesureVue | null>((resolve) => {
    if (!vue?.measureInWindow) {
      resolve(null);
      return;
    }
    const attente = setTimeout(() => resolve(null), MESURE_SANS_REPONSE_MS);
    vue.measureInWindow((x, y, largeur, hauteur) => {
      clearTimeout(attente);
      resolve(largeur === 0 && hauteur === 0 ? null : { x, y: y + decalage, largeur, hauteur });
    });
  });

/** A window is measured from under the status bar, and what lies over a page is drawn from the top of the screen. */
export const decalageDuRepere = (hautEncart: number) => hautEncart;

export async function visibleALEcran(vue: VueMesurable | null | undefined, hauteurEcran: number) {
  const mesure = await mesurerVue(vue);
  return mesure !== null && mesure.hauteur > 0 && mesure.y + mesure.hauteur > 0 && mesure.y < hauteurEcran;
}
