/** A browser takes every scroll for a drag, also that of a list which got shorter under the typing. */
export const DISMISS_ON_DRAG = 'none';
