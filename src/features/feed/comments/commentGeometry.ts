export const GEOMETRIE_COMMENTAIRE = {
  rembourrage: 16,
  ecartCommentaires: 14,
  avatar: 32,
  ecart: 12,
  entete: 28,
  actions: 34,
  retraitReponse: 40,
  ecartReponse: 10,
  trait: 1.5,
  tronc: 31.25,
  departTronc: 38,
  courbe: { haut: -13, largeur: 20, hauteur: 30, rayon: 14 },
};

const { tronc, retraitReponse, courbe, trait } = GEOMETRIE_COMMENTAIRE;

/** From a reply's own corner: on its parent's trunk, from where the curve leaves it. */
export const REPLY_TRUNK = {
  left: tronc - retraitReponse,
  top: Math.floor(courbe.haut + courbe.hauteur - trait / 2 - courbe.rayon),
};

export const STYLE_REACTION_POSEE = { fontSize: 16, lineHeight: 20, includeFontPadding: false };
