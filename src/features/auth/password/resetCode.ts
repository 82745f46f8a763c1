export const LONGUEUR_CODE_REINITIALISATION = 8;

/** Without the signs that read like another one: I, O, 0 and 1. */
export const MOTIF_CODE_REINITIALISATION = /^[A-HJ-NP-Z2-9]{8}$/;

export const normaliserCodeReinitialisation = (texte: string) => texte.replace(/[\s-]/g, '').toUpperCase();

export const estCodeReinitialisation = (texte: string) =>
  MOTIF_CODE_REINITIALISATION.test(normaliserCodeReinitialisation(texte));
