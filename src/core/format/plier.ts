/** As one types in a hurry: « équipe », « Equipe » and « EQUIPE » are one word. */
export const plier = (texte: string) =>
  texte
    .normalize('NFD')
    .replace(/[\u0300-\u036f]/g, '')
    .toLowerCase();
