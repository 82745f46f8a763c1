/**
 * For pictures on a tile of their own: a blurred stand-in of a few dozen pixels shows nothing there, flashes light in the
 * dark theme, and makes a long list stutter.
 */
export const SANS_FLOU = '';
