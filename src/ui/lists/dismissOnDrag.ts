/** A scrolling area's `keyboardDismissMode`: the keyboard goes when the finger drags. */
export const DISMISS_ON_DRAG = 'on-drag';
