/** Blanks stay: two groups of three digits in a mail may well be something else than the code. */
export const codeColle = (texte: string) => texte.trim().match(/\d{6}/)?.[0] ?? null;
