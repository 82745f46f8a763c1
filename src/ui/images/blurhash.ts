/** Shown while a picture loads, unless the server sent its own. */
export const BLURHASH_PAR_DEFAUT = 'L6Pj0^jE.AyE_3t7t7R**0o#DgR4';
