/** Shown while a picture loads, unless the server sent its own. */
export const FLOU_PAR_DEFAUT = { blurhash: 'L6Pj0^jE.AyE_3t7t7R**0o#DgR4' };
/** The same in the dark theme, where that one would flash: one even, dark tone. */
export const FLOU_SOMBRE = { blurhash: '004U~Q' };
