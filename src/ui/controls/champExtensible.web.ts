/** Browsers start a text area at two lines and keep it as high as it was, unless they are told. */
export const QUI_GRANDIT = { props: { rows: 1 }, style: { fieldSizing: 'content' } };
