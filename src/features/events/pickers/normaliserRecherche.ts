import { diacritics } from './diacritics';

/** As one types in a hurry: « équipe », « Equipe » and « EQUIPE » are one word. */
export const normaliserRecherche = (texte: string) =>
  texte.normalize('NFD').replace(diacritics, '').toLowerCase().trim();
