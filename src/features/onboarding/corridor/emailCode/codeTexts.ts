/** 75 seconds as 1:15. */
export const formatCooldown = (seconds: number) =>
  `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;

/** Blanks stay: two groups of three digits in a mail may well be something else than the code. */
export const codeColle = (texte: string) => texte.trim().match(/\d{6}/)?.[0] ?? null;
