/** Shown while a picture loads, unless the server sent its own. */
export const FLOU_PAR_DEFAUT = { blurhash: 'L6Pj0^jE.AyE_3t7t7R**0o#DgR4' };
