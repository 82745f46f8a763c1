/** Browsers keep a text area as high as it was, unless they are told. */
export const QUI_GRANDIT = { fieldSizing: 'content' };
