import { plier } from '#/core/format/plier';

/** The form in which keywords are stored and searched: small letters without accents, words one blank apart. */
export const normaliser = (text: string) =>
  plier(text)
    .replaceAll('œ', 'oe')
    .replaceAll('æ', 'ae')
    .replace(/[^a-z0-9]+/g, ' ')
    .trim();
