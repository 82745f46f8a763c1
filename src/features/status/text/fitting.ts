import { MESURES_V2 } from '#/design/tokens/layout';
import { GEOMETRIE_STATUT } from '#/features/status/kit/geometry';
import type { Graisse, MetriquesPique } from './textStyles';

// Sizes are those of a card of the reference width; the canvas scales them, so a text looks the same on every phone.

const LARGEUR_REFERENCE = 390 - 2 * MESURES_V2.marge;
export const MARGE_PIQUE = 28;
const TAILLE_PLANCHER = 20;
const CHASSE_PAR_GRAISSE: Record<Graisse, number> = { 400: 0.54, 500: 0.555, 600: 0.57, 700: 0.585 };

export const echelleDeCarte = (largeur: number) => (largeur > 0 ? largeur / LARGEUR_REFERENCE : 1);

/** The room that the composer leaves, in the viewer too: both then choose the same size. */
export function boitePique(fenetre: { width: number; height: number }, insets: { top: number; bottom: number }) {
  const { entete, sousEntete, sousCarte, barreAction, barreFormes } = GEOMETRIE_STATUT;
  const carte =
    fenetre.height - insets.top - entete - sousEntete - sousCarte - barreAction - barreFormes - insets.bottom;
  return {
    largeur: LARGEUR_REFERENCE - 2 * MARGE_PIQUE,
    hauteur: Math.max(0, carte / echelleDeCarte(fenetre.width) - 2 * MARGE_PIQUE),
  };
}

function lignesDuParagraphe(paragraphe: string, parLigne: number) {
  let pleines = 0;
  let courante = 0;
  for (const { length } of paragraphe.split(/\s+/).filter(Boolean)) {
    if (courante > 0 && courante + 1 + length <= parLigne) {
      courante += 1 + length;
      continue;
    }
    if (courante > 0) pleines += 1;
    const isCut = length > parLigne;
    if (isCut) pleines += Math.floor(length / parLigne);
    courante = isCut ? length % parLigne : length;
  }
  return Math.max(1, pleines + Math.sign(courante));
}

/** By counting characters: nothing is measured. */
export function lignesEstimees(texte: string, taille: number, metriques: MetriquesPique, largeur: number) {
  const chasse = metriques.chasse ?? CHASSE_PAR_GRAISSE[metriques.graisse];
  const glyphe = Math.max(0.1, taille * chasse + metriques.interlettrage * (taille / metriques.taille));
  const parLigne = Math.max(1, Math.floor(largeur / glyphe));
  return texte.split('\n').reduce((lignes, paragraphe) => lignes + lignesDuParagraphe(paragraphe, parLigne), 0);
}

export function taillePique(texte: string, metriques: MetriquesPique, boite: ReturnType<typeof boitePique>) {
  const plancher = Math.min(metriques.taille, TAILLE_PLANCHER);
  for (let taille = metriques.taille; ; taille -= 1) {
    const hauteur = lignesEstimees(texte, taille, metriques, boite.largeur) * taille * metriques.interligne;
    if (hauteur <= boite.hauteur || taille <= plancher) return { taille, hauteur };
  }
}
