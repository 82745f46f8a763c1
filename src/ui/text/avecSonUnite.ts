/** Keeps each figure on one line with its unit. */
export const avecSonUnite = (texte: string) =>
  texte.includes(' ZUV') ? texte.replace(/(\d) ZUV/g, '$1\u00A0ZUV') : texte;
