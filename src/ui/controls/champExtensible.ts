/** A phone's field grows with its text by itself, as long as it has no `rows`: Android takes them for a maximum. */
export const QUI_GRANDIT = { props: {}, style: {} };
