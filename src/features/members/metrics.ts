export const DIAMETRE_AVATAR_DISCUSSION = 56;
export const POINT_PRESENCE = 12;
export const ANNEAU_PRESENCE = 2.5;
export const CONTENEUR_PASTILLE = POINT_PRESENCE + 2 * ANNEAU_PRESENCE;
export const RAYON_VIGNETTE_LIGUE = 15;
export const RANGEE_DISCUSSION = { hauteur: 84, cotes: 12, ecart: 14, entreLignes: 6 } as const;
export const RETRAIT_FILET_DISCUSSION = RANGEE_DISCUSSION.cotes + DIAMETRE_AVATAR_DISCUSSION + RANGEE_DISCUSSION.ecart;

/** The right and bottom offset that centres the presence dot on the edge of an avatar of that diameter. */
export const decalagePastille = (diametre: number) =>
  Math.floor((diametre * (1 - Math.SQRT1_2)) / 2 - CONTENEUR_PASTILLE / 2 + 0.5);

export const DECALAGE_PASTILLE = decalagePastille(DIAMETRE_AVATAR_DISCUSSION);
