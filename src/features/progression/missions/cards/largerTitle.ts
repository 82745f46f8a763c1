import { TYPO_V2 } from '#/design/tokens/textRoles';

/** On top of the role `titreCarte`. */
export const LARGER_TITLE = { fontSize: TYPO_V2.titreCarte.fontSize + 1, lineHeight: 21 };
