import { COMPOSANTS_V2, ESPACES_V2 } from '#/design/tokens/layout';

/** The measures of a page that tells about the state of the whole app. */
export const PAGE_ETAT = {
  haut: COMPOSANTS_V2.etat.haut,
  cotes: COMPOSANTS_V2.etat.cotes,
  objet: 72,
  rayonObjet: 22,
  glyphe: 30,
  apresObjet: 22,
  apresTitre: 10,
  avantActions: 26,
  entreActions: ESPACES_V2.m,
  avantMention: ESPACES_V2.l,
};
