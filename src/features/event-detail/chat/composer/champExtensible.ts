/** A phone's field grows with its text by itself. */
export const QUI_GRANDIT = {};
