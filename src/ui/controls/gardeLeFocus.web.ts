/** For the box around a button that serves a text field: a press on it must not take the keyboard away. */
export const GARDE_LE_FOCUS = { onMouseDown: (event: { preventDefault(): void }) => event.preventDefault() };
