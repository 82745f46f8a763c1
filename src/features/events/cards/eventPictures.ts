/**
 * Event pictures load on a plain tile. A blurred stand-in of a few dozen pixels shows nothing, and drawing one for each
 * picture makes a long list stutter.
 */
export const SANS_FLOU = '';
