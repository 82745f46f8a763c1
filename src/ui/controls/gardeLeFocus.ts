/** For the box around a button that serves a text field. Phones keep the cursor in the field by themselves. */
export const GARDE_LE_FOCUS = {};
